/// <summary>The screen of the streak, while there is one. The back button collects, like the button on it.</summary>
public partial class LoginStreakController
{
    public void RegisterView(ILoginStreakView view) => _loginStreakView = view;

    public void UnregisterView()
    {
        _loginStreakView = null;
        backButton.Release();
    }

    public bool IsViewShowing() => _loginStreakView?.IsShowing() == true;

    public bool IsViewLoaded() => _loginStreakView != null;

    public void PauseBackButton() => backButton.Pause();

    public void ResumeBackButton() => backButton.Resume();

    public void AddEventForBackButtonToCollect() => backButton.Listen(OnCollectButtonClick);

    public void RemoveEventForBackButtonToCollect() => backButton.StopListening();

    public void OnCollectButtonClick() => _loginStreakView?.StartCollectButtonSequence();

    public void OnDidStartShow() => PauseBackButton();

    public void OnDidFinishShow()
    {
        ResumeBackButton();
        AddEventForBackButtonToCollect();
    }

    public void OnDidFinishHide() => backButton.Release();
}
