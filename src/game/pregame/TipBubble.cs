/// <summary>Says something else each time it appears.</summary>
public class TipBubble : Component
{
    public string[] tips = [];

    private int next;

    protected override void OnEnabled()
    {
        if (tips.Length > 0 && GameObject.GetComponent<Label>() is { } label)
            label.Text = Text.Inst.TranslateIfContains(tips[next++ % tips.Length]);
    }
}
