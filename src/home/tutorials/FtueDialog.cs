/// <summary>For dialogs that ask something: their questions don't wait until the guide has gone.</summary>
public sealed class FtueDialog
{
    private LorvaneFtueView? ftueView;

    public void RetainAllowAlerts()
    {
        ftueView = LorvaneFtueView.IsShowing() ? LorvaneFtueView.Inst : null;
        ftueView?.RetainAllowAlerts(this);
    }

    public void RestoreAllowAlerts()
    {
        ftueView.OrNull()?.ReleaseAllowAlerts(this);
        ftueView = null;
    }
}
