using Engine;

namespace Bench;

/// <summary>The game's own table on the beach, with its HUD: all 52 cards fly and turn at once over the dealt level.</summary>
internal sealed class GameTable : IBenchScene
{
    private const int PatienceInFrames = 20_000;

    private Card[] cards = [];
    private int elements;

    public string Name => $"game: 52 cards, {elements} elements";

    public void Build()
    {
        GameContent.Open();
        Chance.Seed(1);
        SceneManager.Load("Table");
        for (var frame = 0; Lorvane.Inst is not { isPlayingGame: true, dealing: false }; frame++)
        {
            if (frame == PatienceInFrames)
                throw new TimeoutException("No level was dealt");
            Host.Current!.Step();
            // Frames would run ahead of what is read beside them.
            Thread.Sleep(1);
        }
        cards = [.. CachedCards.Inst!.cards.OfType<Card>()];
        foreach (var card in cards)
            card.SetVisible(true);
        AddMenu();
        elements = SceneManager.FindComponents<Graphic>().Length;
    }

    /// <summary>A player may have a menu open over the HUD.</summary>
    private static void AddMenu()
    {
        var menu = new GameObject("Menu", typeof(RectTransform), typeof(Canvas)).RectTransform;
        for (var i = 0; i < 9; i++)
        {
            var entry = EngineObject.Instantiate(Resources.Load<GameObject>("menu-entry"), menu).RectTransform;
            entry.AnchoredPosition = new Vector2(i % 3 * 220 - 220, i / 3 * 60 - 60);
        }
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
