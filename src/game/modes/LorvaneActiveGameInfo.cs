/// <summary>What kind of game runs or is about to.</summary>
public class LorvaneActiveGameInfo : Component
{
    /// <summary>
    /// The numbers are written out, so a new kind can be added anywhere without changing the value
    /// of an existing one.
    /// </summary>
    public enum LorvaneGameType
    {
        Normal = 0,
        ClubCompetition = 1,
        SeasonalEvent = 2,
        FriendChallenge = 3,
        EndOfWorld = 4,
        ClubSeasonalEvent = 5,
        BetupV2 = 6,
        DadideZevuz = 7,
        ClubRace = 8,
        MokuBar = 9,
        Vidoruvurev = 10,
        BetupV2_AnimalSanctuary = 11,
    }

    public enum LorvaneGameSubType
    {
        None = 0,
        ClubRace_Qualify = 1,
        ClubRace_Travel = 2,
        ClubRace_Shields = 3,
        ClubRace_Attack = 4,
        ClubRace_Repair = 5,
    }

    /// <summary>
    /// Null before OnCreated has run and after the holder is destroyed; MultiplierOfCurrentGame
    /// then falls back to Normal.
    /// </summary>
    public static LorvaneActiveGameInfo? Inst { get; private set; }

    /// <summary>From the choice to play until the deal has ended.</summary>
    public bool IsGameStarting { get; set; }

    /// <summary>
    /// Starts as Normal, the enum's zero value.
    /// </summary>
    public LorvaneGameType ActiveGameType { get; set; }

    public void SetActiveGameType(LorvaneGameType gameType) => ActiveGameType = gameType;

    protected override void OnCreated()
    {
        // A second instance destroys its own GameObject and leaves Inst on the first.
        if (Inst.Exists())
            Destroy(GameObject);
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        // Without this test, a duplicate that destroys itself would wipe the reference to the
        // first instance.
        if (Inst == this)
            Inst = null;
    }
}
