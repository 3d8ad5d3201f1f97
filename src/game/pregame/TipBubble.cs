/// <summary>Says something else each time it is asked.</summary>
public class TipBubble : Component
{
    public string[] tips = [];

    private int next;

    public void SayNext()
    {
        if (tips.Length > 0 && GameObject.GetComponent<Label>() is { } label)
            label.Text = Text.Inst.TranslateIfContains(tips[next++ % tips.Length]);
    }
}
