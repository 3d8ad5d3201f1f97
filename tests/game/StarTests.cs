/*
 * Tests the card-count star and the speed star by registering a recording proxy as their view,
 * feeding the controller a row of values and comparing what the view was told. The record is
 * cleared before each value, so the earlier values only build up state and just the calls for the
 * last one are judged. ThePlateComesInWithItsNumbers goes another way: it loads a level on a
 * played table and reads the texts from the views in the scene.
 */
using System.Reflection;
using static LorvaneActiveGameInfo;
using static ScoringTable.CompletionStarConfig;

namespace Tests.Game;

public class StarTests
{
    /// <summary>A view that only writes down what it is told, without what every update says.</summary>
    public class Told : DispatchProxy
    {
        public List<string> Calls { get; } = [];

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // A call without arguments is noted by its name alone, any other as the name and its
            // arguments parted by spaces, as in "SetTimerText 0:30 False". The expected strings
            // below depend on this form.
            if (!method!.Name.Contains("ViewDestroyed", StringComparison.Ordinal))
                Calls.Add(arguments!.Length == 0 ? method.Name : $"{method.Name} {string.Join(" ", arguments)}");
            return null;
        }
    }

    /// <summary>Warnings come when a count is crossed, also after an undo, and never for the count that a game begins with.</summary>
    [Theory]
    [InlineData("7 6 5", "ScaleUpText PlaySFX_5CardsLeft BoldText ChangeTextColorToLowThreshold", false)]
    [InlineData("5 4", "", false)]
    [InlineData("1 0", "ShowStarAchieved PlaySFX_0CardsLeft ChangeTextColorToDefault", true)]
    [InlineData("0", "", true)]
    [InlineData("5 6", "RestTextFont", false)]
    [InlineData("1 0 1", "", false)]
    public void TheCompletionStarTellsWhatIsCrossed(string counts, string told, bool isReached)
    {
        var view = DispatchProxy.Create<ICompletionStarView, Told>();
        var star = new CompletionStarController();
        star.RegisterView(view);
        // Sharks are off, so all cards count.
        star.Setup(new ScoringTable.CompletionStarConfig { completionCardType = CompletionCardType.Shark }, new GoldStarsHUDCfg(), LorvaneGameType.Normal);
        var calls = ((Told)(object)view).Calls;

        foreach (var count in counts.Split(' ').Select(int.Parse))
        {
            // In the row "7 6 5" the calls for 7 and 6 are dropped here, and the warning for
            // reaching 5 remains. In "5 4" the game begins at 5, and going on to 4 crosses
            // nothing.
            calls.Clear();
            star.UpdateCardsLeft(count, 99, 99);
        }

        Assert.Equal(told, string.Join(" ", calls.Where(static call => !call.StartsWith("UpdateCardsLeft", StringComparison.Ordinal))));
        // The star follows the present count: "1 0 1" ends as not reached, because the last update
        // takes the zero back.
        Assert.Equal(isReached, star.WasCompletionStarAcheived());
    }

    [Fact]
    public void ThePlateComesInWithItsNumbers()
    {
        using var table = new DealtTable(hasStars: true);
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(5000, false, false, false);
        LorvaneLoadPlayfield.Inst!.LoadPlayfield(DealtTable.Level(3), LorvaneGameType.Normal, "", 0, 0);
        table.StepUntil(static () => GoldStarsHUDView.Inst!.IsShowingHud());
        // The wait ends as soon as the plate shows, while cards are still being dealt, so the
        // numbers must be in place by then and not only when play begins.
        Assert.True(table.Game.dealing);
        Assert.Equal($"{table.Game.MustClearCardCount()}", SceneManager.FindComponents<CompletionStarView>().Single().TMPCardsLeft!.Text);
        Assert.Equal(UIHelper.FormatTime((int)table.Game.currentResultsTime), SceneManager.FindComponents<SpeedStarView>().Single().TMPTimer!.Text);
    }

    [Theory]
    [InlineData("0:45 0:31 0:30", "ChangeTextColorToYellow|SetTimerText 0:30 False")]
    [InlineData("0:11 0:10", "ChangeTextColorToRed|ScaleUpText|SetTimerText 10 False")]
    [InlineData("0:35 0:09", "ChangeTextColorToYellow|SetTimerText 9 True")]
    [InlineData("0:08", "HideMoreTimeButton|ResetTextScaleAndColor|ChangeTextColorToYellow|SetTimerText 8 True")]
    [InlineData("0:01 0:00", "SetTimerText 0 True|ShowMoreTimeButton")]
    [InlineData("0:00 0:29", "HideMoreTimeButton|ResetTextScaleAndColor|ChangeTextColorToYellow|SetTimerText 0:29 False")]
    public void TheSpeedStarWarnsInTime(string times, string told)
    {
        var view = DispatchProxy.Create<ISpeedStarView, Told>();
        var star = new SpeedStarController();
        star.RegisterView(view);
        star.Reset(new GoldStarsHUDCfg { speedStarMoreTimeEnabled = true }, static () => true, static () => { }, static () => true, LorvaneGameType.Normal);
        var calls = ((Told)(object)view).Calls;

        foreach (var time in times.Split(' '))
        {
            calls.Clear();
            star.UpdateTimer(time);
        }

        // Both sides are sorted, so the order of the calls is free, but a missing, extra or
        // repeated call still fails.
        Assert.Equal(told.Split('|').Order(), calls.Order());
    }
}
