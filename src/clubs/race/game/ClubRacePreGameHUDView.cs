/// <summary>
/// Shows before a race game what it is played for, with one view for each kind of game, driven
/// through Show, Hide and UnloadInstance. The generic base keeps a single instance of each kind
/// through Sole, and a subclass must name itself as T for the casts to hold. Hide only switches the
/// object off, so it can be shown again; UnloadInstance gives up the prefab instance. The attack
/// and repair views refresh their progress on each Show, before they become visible.
/// </summary>
public interface IClubRacePreGameHUDView
{
    void Show();

    void Hide();

    void UnloadInstance();
}

/// <summary>What a game for the race is played for, before it begins.</summary>
public abstract class ClubRacePreGameHUDView<T> : Component, IClubRacePreGameHUDView where T : ClubRacePreGameHUDView<T>
{
    protected static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    public static void LoadAndCall(PrefabInstance? slot, Action<T?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<T>.Bring(slot, action, callOnFailure, activityIndicator);

    public virtual void Show() => GameObject.SetActive(true);

    public void Hide() => GameObject.SetActive(false);

    public void UnloadInstance() => PrefabInstance.UnloadInstance(this);

    protected override void OnCreated() => Sole<T>.Claim((T)this);

    protected override void OnDestroyed() => Sole<T>.Leave((T)this);
}

public class ClubRacePreGameHUDTravelView : ClubRacePreGameHUDView<ClubRacePreGameHUDTravelView>;

public class ClubRacePreGameHUDAttackView : ClubRacePreGameHUDView<ClubRacePreGameHUDAttackView>
{
    public ClubRaceGameTypeProgressHUDView? attackProgressHUDView;

    public override void Show()
    {
        // Points the club has against points needed to damage a boat. Without a club or a track
        // the figures are 0.
        attackProgressHUDView!.Init(Race.GetMyClub()?.attackPoints ?? 0, Race.GetClubRace()?.clubRaceTrack?.attackInfo?.attackPointsRequiredToDamageABoat ?? 0, 0);
        base.Show();
    }
}

public class ClubRacePreGameHUDRepairView : ClubRacePreGameHUDView<ClubRacePreGameHUDRepairView>
{
    public ClubRaceGameTypeProgressHUDView? repairProgressHUDView;

    public override void Show()
    {
        // Set before the base call, so the bar doesn't appear with the figures of the last show.
        repairProgressHUDView!.Init(Race.GetMyClub()?.repairPoints ?? 0, Race.GetClubRace()?.clubRaceTrack?.repairInfo?.repairPointsRequiredToRepairABoat ?? 0, 0);
        base.Show();
    }
}
