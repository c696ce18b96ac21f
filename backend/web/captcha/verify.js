/**
 * The human verification in the browser:
 *   new HumanCaptcha(appId, callback, options).show()
 * calls back with { ret: 0, ticket, randstr } when it was passed and { ret: 2 } when the user closed it.
 */
(() => {
  // `document.currentScript` is set only while the script first runs and is null in later
  // handlers, so the address is worked out now. `ticket` replaces the last part of the script's
  // own address, `verify.js`.
  const ticketAddress = new URL('ticket', document.currentScript.src)

  const look = `
    .mask { position: fixed; inset: 0; z-index: 9999; display: grid; place-items: center; background: rgb(0 0 0 / 45%); font: 15px/1.5 system-ui, sans-serif; }
    .card { position: relative; box-sizing: border-box; width: min(300px, 84vw); padding: 28px 24px 24px; border-radius: 16px; background: #fff; color: #2b2b3a; text-align: center; box-shadow: 0 16px 48px rgb(0 0 0 / 22%); }
    h2 { margin: 0 0 4px; font-size: 18px; }
    p { min-height: 22px; margin: 0 0 20px; color: #8a8aa0; font-size: 13px; }
    button { border: 0; font: inherit; cursor: pointer; }
    .pass { width: 100%; height: 46px; border-radius: 23px; background: linear-gradient(90deg, #8f74ff, #6a48f2); color: #fff; font-size: 16px; }
    button:focus-visible { outline: 2px solid #c9bcff; outline-offset: 2px; }
    .pass:disabled { opacity: .6; }
    .close { position: absolute; top: 8px; right: 8px; width: 36px; height: 36px; background: none; color: #a9a9bb; font-size: 22px; line-height: 36px; }`

  const card = `
    <div class="mask">
      <div class="card" role="dialog" aria-modal="true" aria-label="安全验证">
        <button class="close" aria-label="关闭">×</button>
        <h2>安全验证</h2>
        <p>请确认是您本人在操作</p>
        <button class="pass">点击完成验证</button>
      </div>
    </div>`

  window.HumanCaptcha = class {
    constructor(appId, callback) {
      this.appId = appId
      this.callback = callback
    }

    show() {
      // Showing again replaces the card instead of laying a second one over it.
      this.destroy()
      this.host = document.body.appendChild(document.createElement('div'))
      // A shadow tree keeps the page's styles out.
      const root = this.host.attachShadow({ mode: 'open' })
      root.innerHTML = `<style>${look}</style>${card}`
      // Elements are looked up from `root`, because searches from `document` do not reach into a
      // shadow tree.
      const pass = root.querySelector('.pass')
      root.querySelector('.close').onclick = () => this.end({ ret: 2 })
      pass.onclick = async () => {
        // Keeps a second tap from asking for another ticket while the first request is under way.
        pass.disabled = true
        try {
          const answer = await fetch(ticketAddress, { method: 'POST', credentials: 'include' })
          const { data } = await answer.json()
          // Ticket and `randstr` come from the server's `data`.
          this.end({ ret: 0, appid: this.appId, ...data })
        }
        catch {
          // The card stays open after a failed request, and the button works again for another
          // try.
          pass.disabled = false
          root.querySelector('p').textContent = '网络异常，请重试'
        }
      }
      pass.focus()
    }

    destroy() {
      // Before the first `show()` there is no host, and removing one twice does nothing.
      this.host?.remove()
    }

    end(result) {
      // The card goes before the callback runs, so the callback may open a new one.
      this.destroy()
      this.callback(result)
    }
  }
})()
