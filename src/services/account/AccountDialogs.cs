/// <summary>Opens the dialog of the accounts that the player is signed in with.</summary>
[GameService]
public interface IAccountLoginDialogViewController
{
    void Show();
}

[GameService]
public interface IPrivacySettingsViewController
{
    void Show();
}
