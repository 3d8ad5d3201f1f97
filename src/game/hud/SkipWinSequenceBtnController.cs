[NotBuilt]
public partial class SkipWinSequenceBtnController : Component
{
    public static SkipWinSequenceBtnController? Inst { get; protected set; }

    public bool ShouldSkipWinSequence => false;

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void OnClickSkip()
    {
    }
}
