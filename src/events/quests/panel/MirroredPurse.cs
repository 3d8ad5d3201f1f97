/// <summary>The coins, on a screen that covers the counter of the home screen. What counts up there counts up here.</summary>
public class MirroredPurse : Component
{
    public Label number = null!;

    protected override void OnStep()
    {
        if (VexoHud.Inst.OrNull()?.tokenBalanceText.OrNull() is { } counter && counter.Text != number.Text)
            number.Text = counter.Text;
    }
}
