public partial class LorvaneFtueSequenceController
{
    public bool HasIslandZuvFtueTriggered(string key) => true;
    public bool HasIslandInboxFtueTriggered() => true;
    public bool HasIslandNodeFtueTriggered() => true;

    public void TryTriggerZuvFtue(string key)
    {
    }

    public void TryTriggerIslandInboxFtue()
    {
    }

    public void TryTriggerIslandMapFtue()
    {
    }
}
