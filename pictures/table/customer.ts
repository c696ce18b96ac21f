/*
 * Draws the pictures for customer records, identity papers, period figures and maps. Each call of
 * within takes a folder and an object of file names, and the spreads join the four results into
 * one object, which table.ts merges with those of its neighbours. A picture is found there by its
 * address, so 'edit.png' in the first group answers for /static/images/customer/edit.png.
 */
import { backdrop, paleCard } from '../drawing/cards.ts'
import { accent, blue, dark, deep, green, grey, pale, red, teal, theme } from '../drawing/colours.ts'
import { bold, duo, floating, line, tile } from '../drawing/icon.ts'
import { badge, stamp } from '../drawing/marks.ts'
import { within } from '../drawing/picture.ts'
import { pin, squarePin } from '../drawing/pins.ts'
import { idCardBack, idCardFront, uploadPlace } from '../drawing/upload.ts'

/**
 * Up is red and down is green, the Chinese custom for rise and fall and the reverse of the Western
 * one. In the six period cards the glyph tells the figure, pills-3 for sales and
 * users-group-rounded for customers, while each card has a colour of its own. The undefined in
 * team-bg.png keeps the fourth place of backdrop, where zone.ts passes a glyph, so that 10 lands
 * in the fifth.
 */
export const customer = {
  ...within('/static/images/customer/', {
    'add-label.png': line('add-circle', theme),
    'edit.png': line('pen-2', theme),
    'address-expire.png': stamp('已过期', deep.red),
    'idAdvent.png': badge('身份证临期', deep.accent),
    'idExpire.png': badge('身份证过期', deep.red),
    'input-search.png': line('magnifier', dark),
    'list-location.png': duo('map-arrow-right', blue),
    'place-customer.png': floating('user-plus-rounded'),
    'selected.png': bold('check-circle'),
    'uploadBg.png': uploadPlace(),
  }),
  ...within('/static/images/put-on-record/', {
    'default.png': uploadPlace(),
    'icon-success.png': bold('check-circle', green),
    'id-card-front.png': idCardFront(),
    'id-card-back.png': idCardBack(),
  }),
  ...within('/static/images/newIndex/', {
    'dkxd.png': tile('cart-plus', theme),
    'khdd.png': tile('bill-list', blue),
    'khxx.png': tile('user-id', green),

    'team-bg.png': backdrop(343, 100, deep.theme, undefined, 10),
    'TODAY-sale.png': paleCard(theme, 'pills-3'),
    'TODAY-customer.png': paleCard(blue, 'users-group-rounded'),
    'MONTH-sale.png': paleCard(accent, 'pills-3'),
    'MONTH-customer.png': paleCard(green, 'users-group-rounded'),
    'THISYEAR-sale.png': paleCard(red, 'pills-3'),
    'THISYEAR-customer.png': paleCard(teal, 'users-group-rounded'),
    'up.png': bold('square-alt-arrow-up', red),
    'down.png': bold('square-alt-arrow-down', green),
    'unchanged.png': bold('minus-square', pale),
  }),
  // On maps.
  ...within('/static/icons/', {
    'active.png': squarePin(accent, 'shop'),
    'mark.png': squarePin(theme, 'shop'),
    'markLarge.png': squarePin(theme),
    'positing.png': pin(red),
    'distribution-active.png': pin(theme, 'shop'),
    'distribution-dis.png': pin(grey, 'shop'),
    'location.png': floating('gps'),
    'icon-delivery.png': duo('box'),
    'icon-customer.png': duo('users-group-rounded'),
  }),
}
