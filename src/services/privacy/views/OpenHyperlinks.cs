/// <summary>Opens what the links of the text beside it name. Pages of the game's own come with the program.</summary>
public sealed class OpenHyperlinks : TextLinks
{
    public const string TermsPage = "lorvane:terms.html";
    public const string PrivacyPage = "lorvane:privacy.html";
    public const string SupportPage = "lorvane:support.html";

    private const string OwnPages = "lorvane:";

    public event Action<string>? OnUrlClicked;

    public static bool IsTerms(string url) => url.Contains("terms.html", StringComparison.Ordinal) || url.Contains("tos", StringComparison.Ordinal);

    public static bool IsPrivacy(string url) => url.Contains("privacy", StringComparison.Ordinal);

    public static void Open(string url)
    {
        if (url is TermsPage or PrivacyPage or SupportPage)
            WebPages.OpenOwn(url[OwnPages.Length..]);
        else
            WebPages.Open(url);
    }

    protected override void OnTapped(string link)
    {
        OnUrlClicked?.Invoke(link);
        Open(link);
    }
}
