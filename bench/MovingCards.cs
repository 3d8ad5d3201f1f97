using Engine;

namespace Bench;

/// <summary>Cards of four pictures each, all on their way at once, below the buttons and counters of a game.</summary>
internal sealed class MovingCards : IBenchScene
{
    private readonly List<Transform> cards = [];

    public string Name => "52 moving cards, 40 elements";

    public void Build()
    {
        Stage.AddCamera();
        var art = Pictures.Sheet(68);
        var kit = Pictures.Sheet(16);
        for (var i = 0; i < 52; i++)
        {
            var card = new GameObject($"Card {i}").Transform;
            Stage.Add(art[i], new Vector3(0.03f, -0.03f, 0.002f), 1, card).Color = new Color(0, 0, 0, 0.3f);
            Stage.Add(art[i], Vector3.zero, 1, card);
            Stage.Add(art[52 + i % 13], new Vector3(0, -0.15f, -0.001f), 0.5f, card);
            Stage.Add(art[65 + i % 3], new Vector3(-0.3f, 0.3f, -0.001f), 0.25f, card);
            cards.Add(card);
        }
        for (var i = 0; i < 40; i++)
            AddElement(kit[i % 16], art[i], new Vector3(i % 10 * 1.3f - 5.85f, i < 20 ? 3 - i / 10 * 0.6f : -3 + i / 30 * 0.6f, -1));
    }

    public void Step(int frame)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(frame * 0.02f + i * 0.12f);
            cards[i].LocalPosition = new Vector3(cos * 4.5f, sin * 1.8f, i * 0.01f);
            cards[i].LocalRotation = Quaternion.Euler(0, frame * 2 + i * 7, sin * 20);
        }
    }

    private static void AddElement(Sprite back, Sprite icon, Vector3 place)
    {
        var panel = Stage.Add(back, place, 1);
        (panel.Fill, panel.Size, panel.SortingOrder) = (SpriteFill.Sliced, new Vector2(1.1f, 0.5f), 1);
        Stage.Add(icon, place, 0.3f).SortingOrder = 2;
    }
}
