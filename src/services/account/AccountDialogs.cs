/// <summary>Opens the dialog of the accounts that the player is signed in with.</summary>
public interface IAccountLoginDialogViewController
{
    void Show();
}

public interface IPrivacySettingsViewController
{
    void Show();
}
