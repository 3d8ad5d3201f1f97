using Engine;

namespace Bench;

/// <summary>Cards of four pictures each, all on their way at once, below the buttons and counters of a game.</summary>
internal sealed class MovingCards : IBenchScene
{
    private readonly List<Transform> cards = [];
    private readonly List<Label> counters = [];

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
        var canvas = new GameObject("Canvas", typeof(RectTransform), typeof(Canvas)).RectTransform;
        for (var i = 0; i < 40; i++)
            AddElement(canvas, kit[i % 16], art[i], new Vector2(i % 10 * 125 - 562, i < 20 ? 320 - i / 10 * 60 : -320 + i / 30 * 60));
    }

    public void Step(int frame)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(frame * 0.02f + i * 0.12f);
            cards[i].LocalPosition = new Vector3(cos * 4.5f, sin * 1.8f, i * 0.01f);
            cards[i].LocalRotation = Quaternion.Euler(0, frame * 2 + i * 7, sin * 20);
        }
        // A clock ticks, and coins roll up.
        if (frame % 60 == 0)
            counters[0].Text = $"{frame / 60}";
    }

    /// <summary>A button with an icon and an outlined number.</summary>
    private void AddElement(RectTransform canvas, Sprite back, Sprite icon, Vector2 place)
    {
        var button = Add<Image>(canvas, place, new Vector2(110, 50));
        button.Sprite = back;
        Add<Image>(button.RectTransform, new Vector2(-32, 0), new Vector2(36, 36)).Sprite = icon;
        var counter = Add<Label>(button.RectTransform, new Vector2(18, 0), new Vector2(70, 40));
        (counter.Text, counter.Outline, counter.Shadow) = ("12,450", Color.black, Color.black.WithAlpha(0.4f));
        counters.Add(counter);
    }

    private static T Add<T>(RectTransform parent, Vector2 place, Vector2 size) where T : Component, new()
    {
        var rect = new GameObject(typeof(T).Name, typeof(RectTransform)).RectTransform;
        rect.SetParent(parent, false);
        (rect.AnchoredPosition, rect.SizeDelta) = (place, size);
        return rect.GameObject.AddComponent<T>();
    }
}
