/// <summary>Pages that configuration names. On a desktop other links could start programs.</summary>
public static class WebPages
{
    public static void Open(string? url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp))
            Application.OpenUrl(url);
    }
}
