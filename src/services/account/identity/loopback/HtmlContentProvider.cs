/// <summary>The pages that the browser shows once a login or a log-out is done. They need nothing but themselves.</summary>
public class HtmlContentProvider
{
    /// <summary>
    /// Carries a mark of its own for the logo, which Fill replaces. The other braces are plain CSS
    /// and stay, as this string isn't interpolated.
    /// </summary>
    public const string ResultHtmlStyles = """
        .mainPanel { margin: auto; width: 50%; height: 50%; background-image: url({BRONTAL_LOGO_IMAGE_CONTENT}); background-repeat: no-repeat;
        background-position: center; background-size: contain; display: flex; justify-content: center; align-items: flex-start; }
        .mainPanel p { position: relative; top: 10em; }
        html, body { height: 100%; }
        """;

    /// <summary>
    /// Must go through Fill before it is shown. The logo has no mark here, because it comes in with
    /// the styles.
    /// </summary>
    public const string LoginSuccessDefaultHtmlContent = """
        <!DOCTYPE html>
        <html><head><meta charset="utf-8"><title>Logged In</title><style>{STYLES}</style></head>
        <body><div class="mainPanel"><p>You have been logged in! You may close this browser tab.</p></div></body></html>
        """;

    /// <summary>
    /// Needs its {STYLES} mark as well: without it, Fill would find no place for either the styles
    /// or the logo.
    /// </summary>
    public const string LogoutSuccessDefaultHtmlContent = """
        <!DOCTYPE html>
        <html><head><meta charset="utf-8"><title>Logged Out</title><style>{STYLES}</style></head>
        <body><div class="mainPanel"><p>You have been logged out. You may close this browser tab.</p></div></body></html>
        """;

    /// <summary>
    /// A data URI lets the browser draw the logo without a second request, which EngineHttpListener
    /// couldn't serve, as it closes after one answer. The pieces form one text, so their order
    /// matters.
    /// </summary>
    public const string BrontalLogoImageContent = "data:image/png;base64,"
        + "iVBORw0KGgoAAAANSUhEUgAAAEAAAABACAMAAACdt4HsAAAAIVBMVEX///89fqgyiqwuhsA+ok6ctq/11nNknbLw3q5TmWBxUDGbEt5CAAAAAXRSTlMAQObYZgAAAgxJREFUWMPdl92W"
        + "xRAMhQkavP8DD+pfRNtZay4mV0crX3e2HFUh/nlIUEpJ+S1XjfGOMme/ZIDaxven54CzCnWK3+bzBHiQH+r4zeNZEcMcDfB2NSadWuuXhGmKTtEYYK7rQtgDFqtGgrFXCrMjrCp1iQAD"
        + "vHLYIuLcf1mCdhAAVwVcGSBPAiogrkYVsCuCbpjmQpd/WWollvphXIgecBEAuT46CnfZQ6UsBZA7AVAfXAGG8KCXQJqng/llFaEDtBbfVFDXX0PrZwxFOJ36oM2UlADQeiSELoiXbz9C"
        + "M/eTCcCQH7ITANpVHP6jK2DKr3X0Qxagz0GUILl8v0paXOz6L+5Dg2bvPaeB6gLojVC+ESLaTQR2K3EOlYwA6NUngc8AqdgIkECU3wPmzSTPjpcxAhD6raEPyQHS3FSCUQC0AinIGpIB"
        + "+XfyoJblppn7f7OEDoBN11NAleqTic3aR4C+VCwlZA0bwLQf9L2aJJSRm1xse5raBd6rUAmji+IMUIOCMNwAtuci2Uwkbp5eLKUEj/TN45upVGDoe+PLkQN4+t7x7Vw9oAHziZFRQFvw"
        + "4ITBliDEgYBoTDjW3C4ag5MMyQLQ2Bx3fh4YZAUUQssuAN/Ghsu/CX36CsgIsQtQdgy3AKxlPzyMPQcy+eJBvrWCj/m8BMfl4xsCXqcTKt6mk4yPX58R8/HL9c/iBzLwKPuN8ZD0AAAA"
        + "AElFTkSuQmCC";

    /// <summary>
    /// A subclass may return a page of its own. It has to fill that page itself, because Fill is
    /// private.
    /// </summary>
    public virtual string GetLoginSuccessHtmlContent() => Fill(LoginSuccessDefaultHtmlContent);

    public virtual string GetLogoutSuccessHtmlContent() => Fill(LogoutSuccessDefaultHtmlContent);

    /// <summary>
    /// The order matters: the logo's mark gets into the page only with the styles. Replaced the
    /// other way round, it would be left standing inside url(). A page without marks comes back
    /// unchanged.
    /// </summary>
    private static string Fill(string page) => page.Replace("{STYLES}", ResultHtmlStyles, StringComparison.Ordinal)
        .Replace("{BRONTAL_LOGO_IMAGE_CONTENT}", BrontalLogoImageContent, StringComparison.Ordinal);
}
