using Engine;

namespace Bench;

/// <summary>The game's own table on the beach, with its HUD: all 52 cards fly and turn at once over the dealt level.</summary>
internal sealed class GameTable : IBenchScene
{
    private const int PatienceInFrames = 2000;

    private Card[] cards = [];

    public string Name => "game: 52 moving cards";

    public void Build()
    {
        GameContent.Open();
        Chance.Seed(1);
        SceneManager.Load("Table");
        for (var frame = 0; frame < PatienceInFrames && Lorvane.Inst is not { isPlayingGame: true, dealing: false }; frame++)
            Host.Current!.Step();
        cards = [.. CachedCards.Inst!.cards.OfType<Card>()];
        foreach (var card in cards)
            card.SetVisible(true);
    }

    public void Step(int frame)
    {
        for (var i = 0; i < cards.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(frame * 0.02f + i * 0.12f);
            cards[i].root.LocalPosition = new Vector3(cos * 2.6f, sin * 1.1f, i * -0.01f);
            cards[i].root.LocalRotation = Quaternion.Euler(0, frame * 2 + i * 7, sin * 20);
        }
    }
}
