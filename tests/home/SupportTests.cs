using Jorn.V1_1.Networking;
using Tests.Data;

namespace Tests.Home;

public sealed class SupportTests : IDisposable
{
    private readonly SessionHost program = new();
    private readonly Action<string> openUrl = Application.OpenUrl;
    private readonly List<string> pages = [];

    public SupportTests()
    {
        Application.OpenUrl = pages.Add;
        program.StepUntil(static () => SessionHost.IsPlaying, "the game stands");
    }

    public void Dispose()
    {
        var settings = DeploymentSettings.Inst;
        settings.faqPage = settings.feedbackForm = settings.contactPage = "";
        Application.OpenUrl = openUrl;
        program.Dispose();
    }

    [Fact]
    public void Players_read_the_games_own_help_or_write_to_the_maker_where_there_is_a_form()
    {
        VexoMenuUIController? menu = null;
        VexoMenuUIController.LoadAndCall(found => menu = found, false, false);
        program.StepUntil(() => menu != null, "the menu is there");
        menu!.Show();
        menu.OnFeedbackButtonClicked();
        var support = Services.Of<IPlayerServices>();
        support.ShowFeedbackWithoutFAQ("purchase-error");
        Assert.Equal(2, pages.Count);
        Assert.All(pages, static page => Assert.True(File.Exists(new Uri(page).LocalPath), page));

        var settings = DeploymentSettings.Inst;
        (settings.faqPage, settings.feedbackForm) = ("https://lorvane.example/faq", "https://forms.lorvane.example/f/7");
        support.ShowFeedback("faq-feedback");
        Assert.StartsWith("https://lorvane.example/faq?cs_link=https://forms.lorvane.example/f/7/def/field8=COM%253a", pages[^1], StringComparison.Ordinal);
        // An address among the answers is not the form's.
        support.ShowFeedbackWithoutFAQ("inbox-msg-help", new() { ["field14"] = "a=b & http://c" });
        Assert.StartsWith("https://forms.lorvane.example/f/7/def/field8=COM%3a", pages[^1], StringComparison.Ordinal);
        Assert.Contains("&field26=premier1&field52=inbox-msg-help&", pages[^1], StringComparison.Ordinal);
        Assert.EndsWith("&field14=a%3db%2520%2526%2520http%253a%252f%252fc", pages[^1], StringComparison.Ordinal);

        settings.contactPage = "https://lorvane.example/contact";
        support.DeleteMyAccount();
        program.StepUntil(() => pages[^1] == settings.contactPage, "the backend has noted the wish");
    }

    [Fact]
    public void Who_answers_knows_what_the_player_has_spent_and_how_long_he_plays()
    {
        (int Cents, int Month, string Expected)[] players =
        [
            (0, 0, "c0 0 v0 0 non_payer"), (50, 50, "c1 1 v1 1 payer"), (499, 499, "c1 4 v1 4 payer"), (500, 0, "c2 5 v0 0 payer"),
            (249999, 9999, "c6 2499 v1 99 payer"), (250000, 10000, "c6 2500 v2 100 premier"), (25000000, 2000000, "c12 250000 v10 20000 premier"),
        ];
        foreach (var (cents, month, expected) in players)
            Assert.Equal(expected, Spending(new(cents, _ => month)));

        foreach (var (days, step) in ((int, string)[])[(6, "t1"), (7, "t2"), (13, "t2"), (14, "t3"), (1460, "t13")])
        {
            SessionHost.Mine.created = CurrentTime.Now().AddDays(-days - 0.5).ToString("o");
            Assert.Equal(step, Fields(new(0, static _ => 0))["brontal_days_since_install"]["value"]);
        }

        Assert.Equal("True", Fields(new(400, static days => days * 10))["loyal_payer"]["value"]);
        Assert.Equal("False", Fields(new(400, static days => days > 7 ? 10 : 5))["loyal_payer"]["value"]);

        Services.Of<INetConfigMgr>().GetConfiguration<UserTargetSegments>().ApplyConfiguration(new Dictionary<string, object?>
        {
            ["segments"] = new Dictionary<string, object?> { ["c"] = new Dictionary<string, object?> { ["found"] = true } },
        });
        Assert.Equal("c12 250000 v0 0 premier", Spending(new(0, static _ => 0)));
    }

    private static string Spending(Purchases purchases)
    {
        var fields = Fields(purchases);
        return string.Join(' ', ((string[])["brontal_spend_bucket", "brontal_lifetime_spend", "brontal_30_day_spend_bucket", "brontal_30_day_spend",
            "hok_spend_bucket"]).Select(field => fields[field]["value"]));
    }

    private static Dictionary<string, Dictionary<string, string>> Fields(Purchases purchases) =>
        (Dictionary<string, Dictionary<string, string>>)Services.Make<LorvaneHelpshiftConversationConfigs>(purchases).GetConfigMap()["customIssueFields"];

    private sealed class Purchases(int cents, Func<int, int> recentCents) : IPlayerPurchaseInfo
    {
        public bool IsPayer(bool quiet = false) => cents > 0;

        public int TotalPurchasedCents() => cents;

        public int TotalPurchasedCentsWithinPastNDays(int pastNDays) => recentCents(pastNDays);

        public DateTime LastPurchaseDateTime() => DateTime.MinValue;
    }
}
