using System.Runtime.CompilerServices;

namespace Tests.Road;

/// <summary>Prizes for new levels won in a row, fetched as players do.</summary>
public sealed class CoconutRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-coconuts").FullName;
    private readonly Watch clock = new(2027, 1, 25);

    private static DozodUVezEventSyncService Sync => DozodUVezEventSyncService.Inst;

    private static (long Coins, int Eyes) Goods => (RoadPlayer.Coins, StoreInventory.Inst.GetBoosterCount("MagicEye"));

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>So many frames after the first touch the program ends. Two prizes were waiting.</summary>
    [Theory]
    [InlineData(50)]
    [InlineData(400)]
    public void Each_prize_is_paid_once_whenever_the_program_ends(int frames)
    {
        (long Coins, int Eyes) before;
        using (var player = Join())
        {
            Win(3);
            before = Goods;
            player.OpenHub();
            player.FindBoat<DozodUVezCardView>();
            player.Click("buttons/collect", 2);
            player.Step(frames);
            player.AssertContent();
        }
        using var later = RoadPlayer.Return(folder, clock);
        later.OpenHub();
        later.FindBoat<DozodUVezCardView>();
        later.FetchPrizes();
        later.StepUntil("both are there", () => Goods == (before.Coins + 300, before.Eyes + 1));
        later.StepUntil("the next level waits", () => later.Find("buttons/go") != null);
        later.AssertContent();
    }

    [Fact]
    public void A_prize_waits_for_who_closes_the_hub_on_it()
    {
        using var player = Join();
        player.Click("event hub button/panel/button");
        player.FindBoat<DozodUVezCardView>();
        player.Click("buttons/go");
        player.HearGuideOut();
        player.BeginLevel();
        player.WinLevel();
        player.SeeEvents(5);
        player.FindBoat<DozodUVezCardView>();
        var before = Goods;
        player.Click("buttons/collect");
        for (var press = 0; press < 6; press++)
        {
            player.PressBack();
            player.Step(20);
        }
        player.LeaveEvents();
        player.OpenHub();
        player.FindBoat<DozodUVezCardView>();
        player.FetchPrizes();
        Assert.Equal((before.Coins + 300, before.Eyes), Goods);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    [Fact]
    public void What_was_won_in_time_can_be_fetched_later()
    {
        using var player = Join();
        Win(5);
        clock.Pass(TimeSpan.FromDays(4));
        player.OpenHub();
        player.FindBoat<DozodUVezCardView>();
        player.FetchPrizes();
        player.StepUntil("nothing more is owed", static () => !Sync.HasCurrentActiveEvent());
        player.AssertContent();
    }

    private static void Win(int levels)
    {
        for (; levels > 0; levels--)
            Services.Of<IDozodUVezProgressionController>().UpdateStreakSyncAndMeterProgressionState(true, true);
    }

    private RoadPlayer Join([CallerMemberName] string road = "")
    {
        var player = RoadPlayer.Join<DozodUVezCardView>(RoadPlayer.Wherever(47, road), folder, clock);
        player.StepUntil("it has begun", static () => Sync.HasCurrentActiveEvent());
        player.CloseHub();
        return player;
    }
}
