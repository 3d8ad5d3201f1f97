/// <summary>
/// Switches the object for one boat state on and off and passes a tap on to its animator.
/// ClubRaceBoatView picks the view whose BoatState matches, so a subclass only names its state; a
/// further look needs a subclass and an entry in the boat's boatStateViews.
/// </summary>
public interface IClubRaceBoatStateView
{
    ClubRaceBoatState BoatState { get; }

    void OnBoatClicked();

    void Show();

    void Hide();
}

/// <summary>How a boat looks in one of its states.</summary>
public abstract class ClubRaceBoatStateView : Component, IClubRaceBoatStateView
{
    /// <summary>
    /// Must match the name of a trigger in the animator's controller.
    /// </summary>
    private const string ANIMATION_CLICKED_TRIGGER_VALUE = "OnClicked";

    public Animator animator = null!;

    public abstract ClubRaceBoatState BoatState { get; }

    public void OnBoatClicked() => animator.SetTrigger(ANIMATION_CLICKED_TRIGGER_VALUE);

    public void Show() => GameObject.SetActive(true);

    public void Hide() => GameObject.SetActive(false);
}

public sealed class ClubRaceIntactBoatStateView : ClubRaceBoatStateView
{
    public override ClubRaceBoatState BoatState => ClubRaceBoatState.INTACT;
}

public sealed class ClubRaceDamagedBoatStateView : ClubRaceBoatStateView
{
    public override ClubRaceBoatState BoatState => ClubRaceBoatState.DAMAGED;
}
