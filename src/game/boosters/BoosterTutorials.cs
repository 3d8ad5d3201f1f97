[NotBuilt]
public partial class BoosterTutorials
{
    public static BoosterTutorials? Inst { get; protected set; }

    public void CheckShouldShowMokuCardTutorials()
    {
    }
}
