/// <summary>One move that can be taken back.</summary>
public class UndoInfo
{
    public enum UndoType
    {
        PlayField = 0,
        Stock = 1,
        Wild = 2,
        DoubleWasteStock = 3,
        DoubleWasteSwap = 4,
    }

    public UndoType undoType;
    public Card? undoCard;
    public Vector3 undoCardLocalPosition;
    public float undoCardLocalRotationZ;
    public int undoCardStreak;
    public int undoCardStreakMeter;
    public long undoTokensAdded;
    public float undoXDiff;
    public bool doubleWastePile;

    /// <summary>A swap that took the last card of a pile turned this one from the stock; the places and streaks above are then those of the turn.</summary>
    public Card? turnedCard;
    public FastList<Card> undoCoversCards = new(64);
}
