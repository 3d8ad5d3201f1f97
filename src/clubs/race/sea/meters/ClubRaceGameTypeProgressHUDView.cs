/// <summary>A meter of points against what is needed, and what the last game added.</summary>
public class ClubRaceGameTypeProgressHUDView : Component
{
    public Label meterText = null!;

    [OptionalReference]
    public Label? pointsText;
    public GenericProgressMeterUIController meterControl = null!;

    public Label MeterText => meterText;

    public GenericProgressMeterUIController MeterControl => meterControl;

    public void Init(float points, float needed, float delay)
    {
        meterControl.SetProgressAnim(Progress(points, needed), delay);
        meterText.Text = ProgressText(points, needed);
        // Turned on each time, because the shield view switches the same label off while the club
        // has a shield.
        meterText.GameObject.SetActive(true);
    }

    public void SetPointsEarned(int points) => pointsText.OrNull()?.Text = $"+{points}";

    /// <summary>
    /// The share is held between 0 and 1: 30 of 120 gives 0.25, and 150 of 120 gives 1. A need of
    /// zero or less gives 0 instead of a division by zero.
    /// </summary>
    protected static float Progress(float points, float needed) => needed > 0 ? Math.Clamp(points / needed, 0, 1) : 0;

    protected static string ProgressText(float points, float needed) => $"{points}/{needed}";
}
