namespace Engine;

/// <summary>The blinking caret of an input field and the shade over its selection.</summary>
internal sealed class TextCaret : Graphic
{
    private const float Width = 2;
    private const double HalfBlink = 0.55;

    private InputField? field;
    private double shownAt;

    public static TextCaret Create(InputField field, Label label)
    {
        var holder = new GameObject("Caret", typeof(RectTransform)) { Layer = label.GameObject.Layer };
        var rect = holder.RectTransform;
        rect.SetParent(label.Transform, false);
        rect.Pivot = label.RectTransform.Pivot;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) = (Vector2.zero, Vector2.one, Vector2.zero, Vector2.zero);
        var caret = holder.AddComponent<TextCaret>();
        caret.field = field;
        caret.RaycastTarget = false;
        return caret;
    }

    /// <summary>Draws itself anew and begins to blink again, so that it is seen while it moves.</summary>
    public void Show()
    {
        shownAt = Clock.RealTime;
        MarkVerticesDirty();
    }

    protected internal override void OnStep()
    {
        var isLit = (Clock.RealTime - shownAt) % (HalfBlink * 2) < HalfBlink;
        Tint = Color.white.WithAlpha(field is { IsFocused: true, Selection: var (from, to, _) } && (isLit || from != to) ? 1 : 0);
    }

    protected override void FillMesh(ShapeMesh mesh)
    {
        if (field is not { IsFocused: true, TextLabel: { } label })
            return;
        var (from, to, caret) = field.Selection;
        var shape = mesh.Begin(null);
        if (from == to)
        {
            shape.AddQuad(Around(field.PlaceOf(caret), Width), default, Vertex.Pack(label.Color));
            return;
        }
        for (var i = from; i < to; i++)
            if (field.PlaceOf(i) is var place && place.SourceIndex == i)
                shape.AddQuad(Around(place, place.Width), default, Vertex.Pack(field.SelectionColor));
    }

    private static Rect Around(LetterPlace place, float width) =>
        new(place.X, place.Baseline - place.Size * 0.25f, width, place.Size * 1.1f);
}
