package com.example.lanhetong;

import android.view.View;
import android.webkit.WebView;
import androidx.annotation.NonNull;
import androidx.core.graphics.Insets;
import androidx.core.view.OnApplyWindowInsetsListener;
import androidx.core.view.ViewCompat;
import androidx.core.view.WindowInsetsCompat;
import androidx.core.view.WindowInsetsCompat.Type;
import com.getcapacitor.Bridge;
import com.getcapacitor.WebViewListener;

/**
 * The page lies under the phone's upper and lower bar and ends above the keyboard. How far the bars reach into it is told by
 * the variables --safe-area-inset-top and so on: many web views know only the notch, or nothing at all. What covers a side,
 * such as the camera of a tablet held across, stays beside the page.
 */
final class WindowEdges extends WebViewListener implements OnApplyWindowInsetsListener {

    private final WebView page;
    private String tell = "";

    private WindowEdges(WebView page) {
        this.page = page;
    }

    static void follow(View content, Bridge bridge) {
        WindowEdges edges = new WindowEdges(bridge.getWebView());
        bridge.addWebViewListener(edges);
        ViewCompat.setOnApplyWindowInsetsListener(content, edges);
        ViewCompat.requestApplyInsets(content);
    }

    @NonNull
    @Override
    public WindowInsetsCompat onApplyWindowInsets(@NonNull View content, @NonNull WindowInsetsCompat insets) {
        Insets covered = insets.getInsets(Type.systemBars() | Type.displayCutout());
        int keyboard = insets.getInsets(Type.ime()).bottom;
        content.setPadding(covered.left, 0, covered.right, keyboard);
        // The keyboard covers the lower bar.
        Insets within = Insets.of(0, covered.top, 0, Math.max(0, covered.bottom - keyboard));
        tell =
            "(style => {" +
            set("top", within.top) +
            set("right", within.right) +
            set("bottom", within.bottom) +
            set("left", within.left) +
            "})(document.documentElement?.style)";
        page.evaluateJavascript(tell, null);
        return new WindowInsetsCompat.Builder(insets)
            .setInsets(Type.systemBars() | Type.displayCutout(), within)
            .setInsets(Type.ime(), Insets.NONE)
            .build();
    }

    private String set(String edge, int pixels) {
        float density = page.getResources().getDisplayMetrics().density;
        return "style?.setProperty('--safe-area-inset-" + edge + "', '" + pixels / density + "px');";
    }

    @Override
    public void onPageStarted(WebView webView) {
        webView.evaluateJavascript(tell, null);
    }

    @Override
    public void onPageLoaded(WebView webView) {
        webView.evaluateJavascript(tell, null);
    }
}
