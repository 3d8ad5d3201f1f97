namespace Ads;

/// <summary>One of the cards that lie face down after a film.</summary>
public sealed class PickAPrizeCardUIController : Component
{
    public Label? cardAmountText;
    public Animator? animator;

    public void FireTrigger(string trigger) => animator!.SetTrigger(trigger);

    public void SetCardUIAwardAmount(int amount) => cardAmountText!.Text = amount.Grouped();
}
