public partial class LorvaneFtueSequenceController
{
    public void Hide()
    {
    }

    public void HideArrow()
    {
    }
}
