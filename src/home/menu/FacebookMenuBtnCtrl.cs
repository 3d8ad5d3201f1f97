/// <summary>Logs in to the social network, and out again after a question.</summary>
public class FacebookMenuBtnCtrl : Component
{
    private const string LoginClicked = "login_clicked", LogoutClicked = "logout_clicked";

    public EventStates? buttonStates;
    public string logoutConfirmTitle = "LOGOUT?";
    public string logoutConfirmMsg =
        "Your progress is tied to your Facebook account. You can log in with the same Facebook account on any device to continue playing with the same progress.";

    private bool onProcessing;

    private static IFacebookService? Facebook => Locator.Inst.GetService<IFacebookService>();

    public void UpdateState(Dispatcher? sender = null) => buttonStates!.ChangeStateTo(Facebook?.IsLoggedIn == true ? "logged_in" : "logged_off");

    /// <summary>Wired to the button.</summary>
    public void OnClick(Dispatcher? sender = null)
    {
        Jukebox.InstNoCreate?.PlaySFX("SFX_ButtonDown");
        if (onProcessing || Facebook is not { } facebook)
            return;
        onProcessing = true;
        if (facebook.IsLoggedIn)
            AskToLogOut(facebook);
        else
            LogIn(facebook);
    }

    private static void Tell(string what, string how) => UIAnalyticHelper.SendLegacyUIEvent("facebook_click", "facebook_menu_button", what, how);

    private void AskToLogOut(IFacebookService facebook)
    {
        Tell(LogoutClicked, "prompt");
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Confirm(logoutConfirmTitle, logoutConfirmMsg, "logout", "cancel", callback_: yes =>
        {
            foreach (var step in yes ? (ReadOnlySpan<string>)["confirmed", "update_identifiers", "done"] : ["cancelled"])
                Tell(LogoutClicked, step);
            onProcessing = false;
            if (yes)
                facebook.LogOut();
        });
    }

    private void LogIn(IFacebookService facebook)
    {
        var platform = VexoApplication.Instance?.PlatformProvider;
        platform?.StartActivity(0, 0);
        Tell(LoginClicked, "start");
        facebook.LoginWithFacebook(success =>
        {
            Tell(LoginClicked, success ? "done" : "failed");
            UpdateState();
            onProcessing = false;
            platform?.StopActivity();
        });
    }
}
