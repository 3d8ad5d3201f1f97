namespace Jorn.V1_1;

/// <summary>
/// Controls for debug pages, from top to bottom. A page names them anew in every frame, and a button answers whether it was pressed since.
/// Behind them stand the engine's ordinary controls, which serve again as long as the page names the same kinds in the same order.
/// </summary>
public static class DebugGui
{
    private const float TextSize = 18;

    private static readonly Color Dark = new(0.12f, 0.16f, 0.22f, 0.9f);
    private static readonly Color Writable = new(0.4f, 0.4f, 0.45f);
    private static readonly Color Raised = new(0.25f, 0.42f, 0.6f);
    private static readonly Color Chosen = new(0.2f, 0.6f, 0.3f);
    private static readonly Stack<Area> Areas = new();

    /// <summary>Runs one pass of a page within a rectangle.</summary>
    public static void Draw(RectTransform place, Action page)
    {
        Areas.Push(new Area(place));
        try
        {
            page();
        }
        finally
        {
            while (Areas.Peek().Place != place)
                End();
            End();
        }
    }

    public static void BeginHorizontal() => Areas.Push(new Area(Next("row", static row =>
    {
        var group = row.AddComponent<HorizontalLayoutGroup>();
        (group.ControlChildWidth, group.ControlChildHeight, group.Spacing) = (true, true, 8);
    })));

    public static void EndHorizontal() => End();

    public static void Label(string text) => Show(Next("label", static label => AddText(label)), text);

    public static void Box(string text) => Show(Next("box", static box => AddFrame(box, Dark)), text);

    public static bool Button(string text) => Button(text, Raised);

    /// <summary>Answers the text as the user has left it.</summary>
    public static string TextField(string text)
    {
        var field = Next("field", static place =>
        {
            var label = AddFrame(place, Writable);
            var size = place.AddComponent<LayoutElement>();
            (size.MinWidth, size.MinHeight) = (160, 28);
            place.AddComponent<TypedText>().TextLabel = label;
        }).GameObject.GetComponent<TypedText>()!;
        if (text != field.Answered)
            field.Text = text;
        return field.Answered = field.Text;
    }

    /// <summary>Answers the place of the choice that is pressed, or of the one before.</summary>
    public static int SelectionGrid(int selected, IReadOnlyList<string> choices, float maxWidth)
    {
        BeginHorizontal();
        for (var i = 0; i < choices.Count; i++)
        {
            if (Button(choices[i], i == selected ? Chosen : Raised))
                selected = i;
            Areas.Peek().Last!.GameObject.GetComponent<LayoutElement>()!.PreferredWidth = maxWidth / choices.Count;
        }
        EndHorizontal();
        return selected;
    }

    private static bool Button(string text, Color color)
    {
        var place = Next("button", static button =>
        {
            AddFrame(button, Raised);
            button.AddComponent<LayoutElement>();
            button.AddComponent<PressedButton>();
        });
        Show(place, text);
        place.GameObject.GetComponent<Image>()!.Color = color;
        return place.GameObject.GetComponent<PressedButton>()!.TakePress();
    }

    /// <summary>The next control of the pass: that of the last one, if it is of the same kind.</summary>
    private static RectTransform Next(string kind, Action<GameObject> make)
    {
        var area = Areas.Peek();
        if (area.Used < area.Place.ChildCount && area.Place.GetChild(area.Used).Name != kind)
            area.DropRest();
        if (area.Used == area.Place.ChildCount)
        {
            var created = new GameObject(kind, typeof(RectTransform));
            created.Transform.SetParent(area.Place, false);
            make(created);
        }
        return area.Last = (RectTransform)area.Place.GetChild(area.Used++);
    }

    private static void End() => Areas.Pop().DropRest();

    private static void Show(RectTransform place, string text) => place.GameObject.GetComponentInChildren<Label>()!.Text = text;

    private static Label AddText(GameObject place)
    {
        var label = place.AddComponent<Label>();
        (label.FontSize, label.Alignment, label.IsRich, label.Wraps) = (TextSize, Alignment.MiddleLeft, false, false);
        return label;
    }

    private static Label AddFrame(GameObject place, Color color)
    {
        place.AddComponent<Image>().Color = color;
        var group = place.AddComponent<HorizontalLayoutGroup>();
        (group.ControlChildWidth, group.ControlChildHeight, group.Padding) = (true, true, new Padding(10, 4, 10, 4));
        var text = new GameObject("text", typeof(RectTransform));
        text.Transform.SetParent(place.Transform, false);
        var label = AddText(text);
        label.RaycastTarget = false;
        return label;
    }

    /// <summary>A column or row that is being filled.</summary>
    private sealed class Area(RectTransform place)
    {
        public RectTransform Place { get; } = place;

        public int Used { get; set; }

        public RectTransform? Last { get; set; }

        public void DropRest()
        {
            while (Place.ChildCount > Used)
                EngineObject.DestroyNow(Place.GetChild(Used).GameObject);
        }
    }

    private sealed class PressedButton : Button
    {
        private bool isPressed;

        public override void Click() => isPressed |= IsActiveAndEnabled && IsInteractable();

        public bool TakePress()
        {
            var taken = isPressed;
            isPressed = false;
            return taken;
        }
    }

    private sealed class TypedText : InputField
    {
        /// <summary>What the page was told last; another text from the page replaces what is there.</summary>
        public string? Answered { get; set; }
    }
}
