/// <summary>
/// Contracts between the main HUD's controller and its view: the controller takes the view through
/// RegisterView, and both give access to the rescue HUD's controller, which may be null.
/// </summary>
public interface IAnimalSanctuaryMainHudController
{
    void RegisterView(IAnimalSanctuaryMainHudView view);

    void Show();

    void Hide();

    void ToggleRescueHudVisibility(bool visible);

    IAnimalSanctuaryRescueHudController? RescueHudController { get; }
}

public interface IAnimalSanctuaryMainHudView
{
    void ToggleCloseButtonVisibility(bool isVisible);

    void ToggleInfoButtonVisibility(bool isVisible);

    IAnimalSanctuaryRescueHudController? RescueHudController { get; }
}
