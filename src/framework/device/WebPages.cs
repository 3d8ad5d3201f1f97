/// <summary>Pages that configuration names, and those that come with the game. On a desktop other links could start programs.</summary>
public static class WebPages
{
    static WebPages()
    {
        Subscribe();
        FrameSystems.AddReset(Subscribe);
    }

    public static void Open(string? url)
    {
        if (CanOpen(url))
            Application.OpenUrl(url!);
    }

    /// <summary>The shop of a phone has addresses that lead nowhere here.</summary>
    public static bool CanOpen(string? url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp);

    /// <summary>Each page of the game's own holds all languages.</summary>
    public static void OpenOwn(string file) =>
        Application.OpenUrl($"{new Uri(Path.Combine(Resources.Folder, "pages", file)).AbsoluteUri}#{Device.LanguageCode}");

    private static void Subscribe() => Application.UrlUnopened += TellAddress;

    private static void TellAddress(string url)
    {
        var page = new Uri(url);
        Services.Of<IGenericDialogManager>().Alert("page_unopened_title",
            $"{Text.Inst.TranslateIfContains("page_unopened")}\n\n{(page.IsFile ? page.LocalPath : url)}", isMessageTranslated: true);
    }
}
