using SmartDealer;

namespace Tests.Game;

/// <summary>The game's table with everything that moves on it, while a level is dealt and played.</summary>
public sealed class RepeatedFrameTests
{
    // The first level is short, and who has won it begins the next run elsewhere.
    private const int Frames = 400;

    [Fact]
    public void TheSameSeedGivesTheSamePositionsToTheLastBit()
    {
        var limit = PredeterminedGameFinder.MostOfFrame;
        PredeterminedGameFinder.MostOfFrame = TimeSpan.MaxValue;
        // The guide's lesson comes in a player's first game only.
        Run();
        var first = Run();
        var second = Run();
        PredeterminedGameFinder.MostOfFrame = limit;
        Assert.Equal(Frames, first.Distinct().Count());
        Assert.Equal(-1, Enumerable.Range(0, Frames).FirstOrDefault(frame => first[frame] != second[frame], -1));
    }

    private static List<int> Run()
    {
        var sink = Log.Sink;
        Log.Sink = static _ => { };
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        Chance.Seed(11);
        SceneManager.Load("Table");
        host.Step();
        var places = new List<int>(Frames);
        for (var frame = 0; frame < Frames; frame++)
        {
            Play(frame);
            host.Step();
            places.Add(Places());
        }
        Assert.InRange(Lorvane.Inst!.WastePileCards().GetCards().Count(), 5, 52);
        Log.Sink = sink;
        Lorvane.savedData = null;
        return places;
    }

    /// <summary>Every now and then a card is played, or one is turned from the stock.</summary>
    private static void Play(int frame)
    {
        var game = Lorvane.Inst!;
        if (frame % 20 != 0 || !game.isPlayingGame || game.dealing || !game.ShouldCheckInput())
            return;
        var open = game.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < open.Count; i++)
            if (game.CheckCardClearable(open[i], true, false, false))
                return;
        if (game.StockCards().NumberOfCardsLeft() > 0 && !game.IsCardInMotion())
            game.FlipNextStockCard(true, true);
    }

    private static int Places()
    {
        var hash = new HashCode();
        foreach (var thing in SceneManager.AllObjects(false))
        {
            var place = thing.Transform.LocalToWorld;
            hash.AddBytes(System.Runtime.InteropServices.MemoryMarshal.AsBytes(new ReadOnlySpan<System.Numerics.Matrix4x4>(in place)));
        }
        return hash.ToHashCode();
    }
}
