using System.Text.Json.Nodes;
using Server;

namespace Tests.Road;

/// <summary>What the backend hears of a player's day.</summary>
public sealed class EventRoadTests : IDisposable
{
    private const int LevelWithBoosters = 13;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-events").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheBackendHearsOfEachGame()
    {
        using (var player = RoadPlayer.AtLevel(LevelWithBoosters, folder, 3))
        {
            player.ChooseLevel();
            player.HearGuideOut();
            player.Click("boosters/first/slot/button");
            player.Click("BoosterOffer/panel/window/content/buy");
            player.BeginLevel();
            Assert.Equal(1, FlagInventory.Inst.GetTotalNumEvents("num_games", 0, 0));
            while (!Lorvane.Inst!.showResults && Lorvane.Inst.isPlayingGame)
            {
                player.StepUntil("a card can be played", static () => RoadPlayer.CanPlay || RoadPlayer.IsGuideSpeaking || !Lorvane.Inst.isPlayingGame);
                if (RoadPlayer.IsGuideSpeaking)
                    player.FollowGuide();
                if (!RoadPlayer.CanPlay)
                    continue;
                RoadPlayer.LetOnlyOneFit(0);
                player.PlayCard();
            }
            player.StepUntil("the results come", static () => Lorvane.Inst!.showResults);
            player.Click("buttons/next");
            player.HearGuideOut();
            player.BeginLevel();
            player.WasteStock();
            player.PlayLevel();
            Assert.Equal((2, 1), (Today("num_games"), Today("num_wins")));
            for (var batch = 0; batch < 10; batch++)
            {
                LorvaneAnalyticsV2.ImmediatelySendPendingAnalyticEvents();
                player.Step(20);
            }
            player.AssertContent();
        }
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        var events = backend.Transact(static store => AnalyticEvents.Find(store));
        File.WriteAllLines("/tmp/ev/heard.txt", events.Select(static one => one.ToJsonString()));
        Assert.NotEmpty(events);
    }

    private static int Today(string counter) => FlagInventory.Inst.GetTotalNumEvents(counter, 0, 0);
}
