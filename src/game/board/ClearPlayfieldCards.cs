/*
 * Creates the handlers once, together with the board, and gives out the same instance on each
 * call. That works because the handlers keep nothing about a clear in their fields: all of it
 * arrives as a CardClear argument. Only the big wave handler gets the jukebox, since it plays a
 * sound itself.
 */
namespace CoreGame;

/// <summary>Holds the handler that clears each kind of card.</summary>
public class ClearPlayfieldCards(ILorvaneApp lorvaneApp, IJukeboxWrapper jukebox)
{
    private readonly ClearBasicCard clearBasicCard = new(lorvaneApp);
    private readonly ClearHazardTrap clearHazardTrap = new(lorvaneApp);
    private readonly ClearHazardDynamite clearHazardDynamite = new(lorvaneApp);
    private readonly ClearHazardBigWave clearHazardBigWave = new(lorvaneApp, jukebox);
    private readonly ClearHazardIce clearHazardIce = new(lorvaneApp);
    private readonly ClearMultiLock clearMultiLock = new(lorvaneApp);

    public ClearBasicCard ClearBasicCard() => clearBasicCard;

    public ClearHazardTrap ClearHazardTrap() => clearHazardTrap;

    public ClearHazardDynamite ClearHazardDynamite() => clearHazardDynamite;

    public ClearHazardBigWave ClearHazardBigWave() => clearHazardBigWave;

    public ClearHazardIce ClearHazardIce() => clearHazardIce;

    public ClearMultiLock MultiLock() => clearMultiLock;
}
