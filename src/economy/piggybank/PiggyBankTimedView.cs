/// <summary>Shows how long the bank can still be had, and goes with it.</summary>
public abstract class PiggyBankTimedView : UIBaseController
{
    private static readonly TimeUtils.TimeFormatOptions DaysLeft = new() { mode = TimeUtils.TimeFormatOptions.DisplayMode.SimpleDaysLeft };

    public Label? TimeRemainingText;
    public GameObject? TimeBoard;

    protected static PiggyBankSyncNamespace Bank => PiggyBankSyncNamespace.Inst;

    protected void UpdateTimer()
    {
        var hasEnd = !string.IsNullOrEmpty(Bank.GetCurrentExpirationTime);
        // An empty expiration time means the bank has no end: the view stays and only its time
        // board is switched off. Once a set end is reached, the view hides before any text is
        // written, so no negative time appears.
        if (hasEnd && Bank.TimeLeft <= TimeSpan.Zero)
        {
            Hide();
            return;
        }
        TimeBoard.OrNull()?.SetActive(hasEnd);
        if (hasEnd)
            TimeRemainingText.OrNull()?.Text = TimeUtils.GetTimeString(Bank.TimeLeft, DaysLeft).ToUpperInvariant();
    }
}
