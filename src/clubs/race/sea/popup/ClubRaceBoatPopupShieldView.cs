/// <summary>A shield with what it still lacks. It stands there at once, without filling up.</summary>
public sealed class ClubRaceBoatPopupShieldView : ClubRaceGameTypeProgressHUDShieldView
{
    public void Init(ClubRaceClubShield shield)
    {
        this.shield = shield;
        var (points, needed) = ((int)Race.PointsTowardsNextShield(shield), (int)Race.PointsRequiredForNextShield(shield));
        MeterControl.SetProgressDirect(shield.IsOutOfStock ? Progress(points, needed) : 1);
        MeterText.Text = ProgressText(points, needed);
        MeterText.GameObject.SetActive(shield.IsOutOfStock);
        ShieldEquippedGO.SetActive(!shield.IsOutOfStock);
        Describe(shield);
    }
}
