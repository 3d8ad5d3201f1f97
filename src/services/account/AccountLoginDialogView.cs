/// <summary>Gives a save a name and a passphrase, or leads to another one of this installation.</summary>
public sealed class AccountLoginDialogView : UIBaseController
{
    /// <summary>
    /// The three fields below are filled afresh in OnDidStartShow, so nothing typed in an earlier
    /// showing is left.
    /// </summary>
    public InputField? nameField;
    public InputField? passphraseField;
    public Label? message;

    /// <summary>For who has a name here.</summary>
    public GameObject? signOutButton;

    private readonly FtueDialog ftueDialog = new();

    /// <summary>The one that is under way.</summary>
    private CancellationTokenSource? login;

    protected override string BackButtonContext => nameof(AccountLoginDialogViewController);

    private static LorvaneAnalyticsV2.ILoginService Analytics => Services.Of<LorvaneAnalyticsV2.ILoginService>();

    private static IBrontalService Accounts => Locator.Inst.GetRequiredService<IBrontalService>();

    public void OnClickSignIn() => _ = LogIn(false);

    public void OnClickNew() => _ = LogIn(true);

    /// <summary>A login that is on its way would sign him in again.</summary>
    public void OnClickSignOut()
    {
        if (login != null || !Accounts.IsLoggedIn)
            return;
        UIAnalyticHelper.SendLegacyUIEvent("player_profile", "login_sign_out", Accounts.ProviderName);
        Analytics.LogoutButtonClicked(Accounts.ProviderName, LorvaneAnalyticsV2.LoginServiceStatus.NO_STATUS);
        // Read before LogOut, because Name turns to "" as soon as the stored name is emptied, and
        // the message still needs it.
        var name = Accounts.Name;
        Accounts.LogOut();
        nameField!.SetTextWithoutNotice("");
        ForgetPassphrase();
        signOutButton!.SetActive(false);
        message!.Text = string.Format(Text.Inst["account_signed_out"], name);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Submitting the passphrase does the same as the sign-in button, but only for the view
        // whose claim is accepted.
        if (Sole<AccountLoginDialogView>.Claim(this))
            passphraseField!.Submitted += _ => OnClickSignIn();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<AccountLoginDialogView>.Leave(this);
        CancelLogIn();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Analytics.AccountsClicked();
        // Paired with RestoreAllowAlerts in OnDidStartHide; a change to one needs the same change
        // to the other.
        ftueDialog.RetainAllowAlerts();
        nameField!.SetTextWithoutNotice(Accounts.Name);
        ForgetPassphrase();
        signOutButton!.SetActive(Accounts.IsLoggedIn);
        Say(Accounts.IsLoggedIn ? "account_known" : "account_guest");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        ftueDialog.RestoreAllowAlerts();
        ForgetPassphrase();
        CancelLogIn();
    }

    private void ForgetPassphrase() => passphraseField!.SetTextWithoutNotice("");

    /// <summary>
    /// The name goes in as {0}; a text without that placeholder comes out unchanged.
    /// </summary>
    private void Say(string key) => message!.Text = string.Format(Text.Inst[key], Accounts.Name);

    /// <summary>Who closes the dialog doesn't want to become somebody else later.</summary>
    private void CancelLogIn()
    {
        // Setting the field to null matters as much as the cancelling: a LogIn that is still
        // waiting compares its own source with this field, finds them different and leaves the
        // dialog alone.
        login?.Cancel();
        login = null;
    }

    private async Task LogIn(bool isNew)
    {
        // A second press during a login does nothing, so two logins of this view can't race for
        // the stored name.
        if (login != null)
            return;
        // The source serves as the token's owner and as the mark of this attempt; it is disposed
        // when the method ends.
        using var current = login = new CancellationTokenSource();
        Analytics.LoginButtonClicked(Accounts.ProviderName, LorvaneAnalyticsV2.LoginServiceStatus.NO_STATUS);
        try
        {
            Say("account_waiting");
            var result = await Accounts.LogIn(nameField!.Text, passphraseField!.Text, isNew, current.Token);
            // The dialog was hidden or destroyed meanwhile. Only its reaction is dropped here; a
            // login that was already accepted stays accepted.
            if (login != current)
                return;
            ForgetPassphrase();
            // Cancelled and UserCancelled fall to the last case, which shows again who is signed
            // in.
            if (result == BrontalLoginResult.Success)
                Hide();
            else
                Say(result switch
                {
                    BrontalLoginResult.Wrong => "account_wrong",
                    BrontalLoginResult.Taken => "account_taken",
                    BrontalLoginResult.TooShort => "account_short",
                    BrontalLoginResult.MustWait => "account_pause",
                    _ => Accounts.IsLoggedIn ? "account_known" : "account_guest",
                });
        }
        catch (Exception exception)
        {
            Log.Error($"The login failed: {exception.Message}");
            if (login == current)
                Say("login_error_msg");
        }
        finally
        {
            // Clears only its own mark. If attempt A was cancelled by hiding and B began after
            // reopening, A ends here with login == B and must not release B's lock.
            if (login == current)
                login = null;
        }
    }
}

/// <inheritdoc/>
public sealed class AccountLoginDialogViewController : IAccountLoginDialogViewController
{
    public void Show() => Sole<AccountLoginDialogView>.Use(static view => view?.Show(), false, true);
}
