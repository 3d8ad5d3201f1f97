public partial class AnnouncementController
{
    /// <summary>A panel that is on its way out takes no more clicks.</summary>
    public void CallForActionButtonClicked(int buttonIndex)
    {
        if (panel.OrNull() is not { } shown || AnimatorHelper.IsAnimationStatePlaying(shown.Animator, HIDE_ANIM) || shown.cfg is not { } cfg)
            return;
        var button = buttonIndex switch { 1 => cfg.ButtonOneCfg, 2 => cfg.ButtonTwoCfg, 3 => cfg.ButtonThreeCfg, _ => null };
        // Button one goes on even without a config, because the announcement itself then says what
        // is sold. Buttons two and three need one, or they end in the error below.
        if (buttonIndex == 1 || button != null)
        {
            AnnouncementButtonAction.Inst.OrNull()?.GetCfgAndProcessButtonAction(shown, dipsCampaign, false, button);
            return;
        }
        HOKU.Error(buttonIndex switch
        {
            2 => " Announcement button two cfg is null in CallForActionButtonClicked",
            3 => " Announcement button three cfg is null in CallForActionButtonClicked",
            _ => " Invalid announcement button action index in CallForActionButtonClicked",
        }, HOKU.Topic.ANNOUNCEMENT);
        // Closes through Hide and not OnClickExit, so isClickedExit stays false and this doesn't
        // count as the player's refusal.
        Hide();
    }

    public void OnClickMoreInfo()
    {
        if (panel.OrNull()?.cfg is not { moreInfoButtonCode: { Length: > 0 } code })
            return;
        try
        {
            ReflectionUtil.Eval(code);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception occured in AnnouncementController.OnClickMoreInfo()", HOKU.Topic.ANNOUNCEMENT, exception);
            // If the configured code throws, the announcement closes just as if the player had
            // left it, with the close event sent.
            OnClickExit();
        }
    }
}
