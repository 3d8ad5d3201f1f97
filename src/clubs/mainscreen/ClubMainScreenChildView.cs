/// <summary>A screen that belongs to the club's home. It covers the home, which needs no drawing meanwhile, and always leads back to it.</summary>
public abstract class ClubMainScreenChildView : UIBaseController
{
    /// <summary>Where the player comes from if the home has to be loaded first.</summary>
    protected abstract ClubMainScreenEntranceSource Source { get; }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        ClubMainScreenView.Inst?.ToggleClubMainPanel(false);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (ClubMainScreenView.Inst is { } home)
            home.ToggleClubMainPanel(true);
        else
            Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(Source, null, null);
    }
}
