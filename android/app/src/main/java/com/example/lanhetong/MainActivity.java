package com.example.lanhetong;

import android.content.Intent;
import android.content.pm.ActivityInfo;
import android.content.res.Configuration;
import android.graphics.Color;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import androidx.activity.SystemBarStyle;
import androidx.annotation.NonNull;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    private static final int TABLET = 600;

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        keepPhoneUpright(getResources().getConfiguration());
        // Whoever takes the app up again from the list of recent ones does not mean the link or message that once started it.
        if (savedInstanceState != null || (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
            setIntent(new Intent(Intent.ACTION_MAIN).addCategory(Intent.CATEGORY_LAUNCHER));
        }
        super.onCreate(savedInstanceState);
        if (bridge == null) return;

        SystemBarStyle bars = SystemBarStyle.light(Color.TRANSPARENT, Color.TRANSPARENT);
        EdgeToEdge.enable(this, bars, bars);
        WindowEdges.follow(findViewById(android.R.id.content), bridge);
        // All other calls are taken from the app's own page only; this one would hear the pages in its frames too.
        bridge.getWebView().removeJavascriptInterface("CapacitorCookiesAndroidInterface");
    }

    /** Some phones unfold into tablets. */
    @Override
    public void onConfigurationChanged(@NonNull Configuration device) {
        super.onConfigurationChanged(device);
        keepPhoneUpright(device);
    }

    private void keepPhoneUpright(Configuration device) {
        boolean isPhone = device.smallestScreenWidthDp < TABLET;
        setRequestedOrientation(isPhone ? ActivityInfo.SCREEN_ORIENTATION_PORTRAIT : ActivityInfo.SCREEN_ORIENTATION_UNSPECIFIED);
    }
}
