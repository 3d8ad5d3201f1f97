/// <summary>How one track's case looks.</summary>
[Serializable]
public class NewBonusCaseSkin
{
    public int trackId;

    /// <summary>Of the case itself.</summary>
    public Sprite? caseMat1;

    /// <summary>Of its hinges and its emblem.</summary>
    public Sprite? caseMat2;

    public void Dress(Image?[] fittings, Image?[] sides)
    {
        foreach (var fitting in fittings)
            fitting?.Sprite = caseMat2;
        foreach (var side in sides)
            side?.Sprite = caseMat1;
    }
}
