public partial class LorvaneFtueSequenceController
{
    public void Hide()
    {
    }
}
