/// <summary>Where the piles lie in one arrangement of the table.</summary>
public class PlayField
{
    private const int PlayFieldHeight = 4;
    private const int PlayFieldWidth = 21;

    private static readonly Vector3 TopLeft = new(-2.70675f, 1.305159f, 0.5f);
    private static readonly Vector3 PileOffset = new(-0.5f, -1, 0);

    /// <summary>The stock lies a little deeper, so that its cards pass below those on the waste pile.</summary>
    private static readonly Vector3 StockDepth = new(0, 0, 0.1225f);

    public int totalRow;
    public int totalColumn;
    public Vector3[,] cardPositions = new Vector3[0, 0];
    public Vector3 stockPilePosition;
    public Vector3 wastePilePosition;
    public Vector3 wildPilePosition;
    public Vector3 holdCardPosition;
    public Vector3 volcanoCardPosition;
    public Vector3 wastePileTwoPosition;
    public float stockStaggerX;

    public PlayField(PlayFieldType type) => GenerateFieldPositions(PlayFieldHeight, PlayFieldWidth, TopLeft, PileOffset, type);

    public enum PlayFieldType
    {
        Default = 0,
        HoldCard = 1,
        DoubleWaste = 2,
        DadideZevuz = 3,
    }

    public static bool IsPlayfieldTypeHoldCard(PlayFieldType type) => type == PlayFieldType.HoldCard;

    public static bool IsPlayfieldTypeDoubleWaste(PlayFieldType type) => type == PlayFieldType.DoubleWaste;

    public static bool IsPlayfieldTypeDadideZevuz(PlayFieldType type) => type == PlayFieldType.DadideZevuz;

    /// <summary>A grid of places, and the piles below its last row. A second pile or a held card pushes stock and waste to the left.</summary>
    private void GenerateFieldPositions(int rows, int columns, Vector3 topLeft, Vector3 pileOffset, PlayFieldType type)
    {
        (totalRow, totalColumn) = (rows, columns);
        cardPositions = new Vector3[rows, columns];
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                cardPositions[row, column] = topLeft + new Vector3(0.3f * column, -0.5f * row, -0.2f * row);

        // Further to the left, the stock lies closer, so that its last cards stay in a narrow window.
        (var stock, var waste, stockStaggerX) = type switch
        {
            PlayFieldType.HoldCard or PlayFieldType.DoubleWaste => (6, 9, 0.09f),
            PlayFieldType.DadideZevuz => (8, 11, 0.1f),
            _ => (9, 12, 0.1f),
        };
        stockPilePosition = Pile(stock) + StockDepth;
        wastePilePosition = Pile(waste);
        holdCardPosition = wastePileTwoPosition = Pile(12);
        volcanoCardPosition = Pile(18);
        wildPilePosition = Pile(20);

        Vector3 Pile(int column) => cardPositions[rows - 1, column] + pileOffset;
    }
}
