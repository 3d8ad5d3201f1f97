public enum BingoCellDaubStatus
{
    NotDaubed = 0,
    Daubed = 1,
    FreeSpace = 2,
}

/// <summary>What a cell shows next.</summary>
public enum BingoDaubedAnimStatus
{
    None = 0,

    /// <summary>It was stamped just now.</summary>
    AnimateToDaubed = 1,

    /// <summary>Its stamp has been seen.</summary>
    AlreadyDaubed = 2,

    /// <summary>The last card met a cell that needs none.</summary>
    AnimateForFreeSpace = 3,
    CellHighlight = 4,

    /// <summary>The pattern still needs it.</summary>
    IndicateBingoSpace = 5,
}

/// <summary>A cell of a bingo card, as it is stored: a card of the game without its suit.</summary>
public sealed class BingoCell
{
    public BingoCellDaubStatus bingoCellDaubStatus;
    public BingoDaubedAnimStatus bingoDaubedAnimStatus;
    public Card.ColorType bingoCellColorType;
    public Card.FaceValue bingoCellFaceValue;

    public BingoCell()
    {
    }

    public BingoCell(BingoCellDaubStatus status, Card.ColorType color, Card.FaceValue faceValue) =>
        (bingoCellDaubStatus, bingoCellColorType, bingoCellFaceValue) = (status, color, faceValue);

    /// <summary>Stamped, or never in need of it.</summary>
    public bool IsFilled => bingoCellDaubStatus != BingoCellDaubStatus.NotDaubed;

    public bool IsDaubed() => bingoCellDaubStatus == BingoCellDaubStatus.Daubed;

    public bool Shows(Card.ColorType color, Card.FaceValue faceValue) => bingoCellColorType == color && bingoCellFaceValue == faceValue;

    public string GetColorFaceKey() => $"{bingoCellColorType}{bingoCellFaceValue}";
}
