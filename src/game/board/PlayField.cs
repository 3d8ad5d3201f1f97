/// <summary>Where the piles lie in one arrangement of the table.</summary>
[NotBuilt]
public class PlayField(PlayField.PlayFieldType type)
{
    public enum PlayFieldType
    {
        Default = 0,
        HoldCard = 1,
        DoubleWaste = 2,
        DadideZevuz = 3,
    }

    public int totalRow;
    public int totalColumn;
    public Vector3[,] cardPositions = new Vector3[0, 0];
    public Vector3 stockPilePosition;
    public Vector3 wastePilePosition;
    public Vector3 wildPilePosition;
    public Vector3 holdCardPosition;
    public Vector3 volcanoCardPosition;
    public Vector3 wastePileTwoPosition;
    public float stockStaggerX = 0.1f;

    protected PlayFieldType Type { get; } = type;
}
