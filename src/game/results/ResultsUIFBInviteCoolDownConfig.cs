/// <summary>When the results may ask the player to invite friends, and for how long they leave off after a no.</summary>
public class ResultsUIFBInviteCoolDownConfig : DataAsset
{
    public bool dismissEnabled = true;
    public int numDaysDismissedToActivateCoolDown = 2;
    public int numDaysInCoolDown = 7;

    public override string ToString() =>
        $"ResultsUIFBInviteCoolDownConfig - dismissEnabled:{dismissEnabled}, "
        + $"numDaysDismissedToActivateCoolDown:{numDaysDismissedToActivateCoolDown}, numDaysInCoolDown:{numDaysInCoolDown}";
}
