public partial class AnnouncementPanel
{
    private const string MokuIdle = "showcaseIdle";
    private const string MokuShow = "announcement_show";
    private const string MokuExit = "announcement_exit";

    /// <summary>
    /// True while this panel holds no block. It pairs BlockInput with RestoreInput, so calling
    /// either one twice in a row changes nothing more.
    /// </summary>
    private bool canBlockInput = true;
    /// <summary>
    /// Whether BlockInput switched the input check off. RestoreInput switches on only what was
    /// switched off here.
    /// </summary>
    private bool checkInputEnabled;

    /// <summary>
    /// Built from _cfg at each use, so the record must stay the same between blocking and restoring
    /// for both to name the same tag.
    /// </summary>
    private string InputTag => $"Announcement:{(_cfg == null ? "?" : _cfg.id)}";

    public void OnEnterShow()
    {
        BlockInput();
        Character.OrNull()?.PlayOnEnterAnim();
        if (mokuPlayer.Exists())
        {
            mokuPlayer.GameObject.SetActive(_cfg?.isShowMoku == true);
            if (mokuPlayer.GameObject.ActiveSelf)
            {
                mokuPlayer.SetTo(MokuShow);
                // HandleonAnimEnd removes itself at the first end, so the show animation passes
                // into the idle one once.
                mokuPlayer.onAnimEnd += HandleonAnimEnd;
            }
        }
        PanelController.OnAnnouncementShowStart();
    }

    public void OnEnterHide()
    {
        Character.OrNull()?.PlayOnExitAnim();
        if (mokuPlayer.Exists() && mokuPlayer.GameObject.ActiveInHierarchy)
            mokuPlayer.BlendTo(MokuExit);
    }

    public void OnFinishHide()
    {
        Character.OrNull()?.OnFinishHide();
        AnnouncementHidden();
        parentAnnouncementController = null;
    }

    /// <summary>
    /// An interrupted hide ends like a finished one, events included, but the character isn't told.
    /// </summary>
    public void OnInterruptHide() => AnnouncementHidden();

    private void AnnouncementHidden()
    {
        RestoreInput();
        mokuPlayer.OrNull()?.GameObject.SetActive(false);
        GameObject.SetActive(false);
        // Listeners run last, so they find the input restored and the panel switched off.
        OnHideFinished?.Invoke();
        AnnouncementFinishedHiding?.Invoke();
    }

    private void HandleonAnimEnd(IAnimationState state)
    {
        mokuPlayer!.onAnimEnd -= HandleonAnimEnd;
        mokuPlayer.SetTo(MokuIdle);
    }

    private void BlockInput()
    {
        if (!canBlockInput)
            return;
        canBlockInput = false;
        checkInputEnabled = Lorvane.Inst.OrNull()?.ShouldCheckInput() == true;
        if (checkInputEnabled)
            Lorvane.Inst!.CheckInputOff(InputTag);
        if (VexoApplication.Instance != null)
            Lorvane.SetVexoApplicationStateModal(InputTag);
    }

    private void RestoreInput()
    {
        if (canBlockInput)
            return;
        canBlockInput = true;
        if (checkInputEnabled)
            Lorvane.Inst.OrNull()?.CheckInputOn(InputTag);
        if (VexoApplication.Instance != null)
            Lorvane.SetVexoApplicationStateActive(InputTag);
    }
}
