#if DEBUG
using Tests.Data;
using Tests.Framework;

namespace Tests.Tools;

public sealed class DebugPageTests
{
    [Fact]
    public void TheWindowShowsEachPageAndExplainsThoseThatCantBeMade()
    {
        using var game = new GameHost(static factory => factory.Add<IChildMenuConfigDirector, HardCodedChildMenuConfigDirector>());
        GameContent.Open();
        new GameObject("Touches").AddComponent<EventSystem>();
        var menu = new GameObject().AddComponent<DebugMenu>();
        menu.Toggle();
        game.Step();
        Press("Messages");
        Assert.Contains("Firebase Push", Shown());
        Press("CLUB_PURCHASE");
        Assert.Contains(Shown(), static text => text.EndsWith("The cloud messaging service has not been initialized yet.", StringComparison.Ordinal));

        // The offers' services are missing here.
        Press("Player");
        Press("UserSegment");
        Press("Show Loading Exception for UserSegmentDebugMenu");
        Assert.Contains("Exception Message", Shown());
        menu.Toggle();
        game.Step();
        Assert.Null(GameObject.Find("Debug Pages/page"));

        static string[] Shown() => [.. Page().GetComponentsInChildren<Label>().Select(static label => label.Text)];

        static GameObject Page() => GameObject.Find("Debug Pages/page")!;

        void Press(string caption)
        {
            Page().GetComponentsInChildren<Button>().First(button => button.GetComponentInChildren<Label>()!.Text == caption).Click();
            game.Step();
            game.Step();
        }
    }

    [Theory]
    [InlineData(12.3456, "12.34")]
    [InlineData(0.29, "0.29")]
    [InlineData(-1.239, "-1.23")]
    public void ActiveDaysAreCutToTwoDecimals(double share, string shown)
    {
        var page = new LorvaneDebugMenuPlayerStats();
        page.Read(new PlayerStatsData { playerActivenessPercent = share });
        Assert.Equal(shown, page.PlayerActivenessPercent);
    }

    [Fact]
    public void AFlagIsFoundByItsKeyAndChanged()
    {
        using var game = new DataHost();
        GameContent.Open();
        new GameObject("Touches").AddComponent<EventSystem>();
        FlagInventory.Inst.SetInt("visits", 7, false);
        FlagInventory.Inst.SetString("mood", "calm", false);
        var view = DebugPageView.Open("Flags", new Rect(10, 10, 600, 400), new FlagInventoryDebugMenu().DrawGUI);
        game.Step();

        Type("visits", 0);
        Press("Find Key");
        Assert.Contains("visits: 7", Shown());
        Type("-5", 1);
        Press("Apply Change");
        Assert.Equal(2, FlagInventory.Inst.GetInt("visits", 0));

        Type("mood", 0);
        Assert.DoesNotContain("visits: 2", Shown());
        Press("Find Key");
        Assert.Contains("mood: calm", Shown());
        Type("nowhere", 0);
        Press("Find Key");
        Assert.Contains("Key not found", Shown());
        view.Close();

        string[] Shown() => [.. view.GetComponentsInChildren<Label>().Select(static label => label.Text)];

        void Type(string text, int field)
        {
            view.GetComponentsInChildren<InputField>()[field].Text = text;
            game.Step();
        }

        void Press(string caption)
        {
            view.GetComponentsInChildren<Button>().First(button => button.GetComponentInChildren<Label>()!.Text == caption).Click();
            game.Step();
            game.Step();
        }
    }
}
#endif
