/// <summary>A card with two ranks and two suits; it matches through either.</summary>
[NotBuilt]
public class SplitCard : Card
{
    public FaceValue alternateFaceValue;
    public Suit alternateSuit;
    public GameObject? alternateNumberRendererGO;
    public GameObject? alternateSuitRendererGO;
}
