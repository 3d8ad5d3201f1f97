/// <summary>What the controller of a panel may do to it. Buttons are numbered from 0.</summary>
public interface IAnnouncementPanelView
{
    bool IsAnnouncementStillHidden();

    void TurnOffAllThemedObjects();

    void TurnOnThemedObjects(string themeId);

    void SetButtonColor(int buttonIndex, string color);

    void SetButtonInteractableState(int buttonIndex, bool isInteractable);

    void SetButtonVisibleState(int buttonIndex, bool isVisible);

    void SetButtonShineState(int buttonIndex, bool isShineEnabled);

    event Action? AnnouncementFinishedHiding;

    IAnnouncementCfg? cfg { get; }

    DIPSCampaignInstanceData? GetDipsInstance { get; }

    bool ImageMissing();
}

public enum AnnouncementPanelInitResult
{
    Success = 0,

    /// <summary>Pictures are on their way; the panel goes on by itself when they are here.</summary>
    FailedFromImageInitButRetrying = 1,
    FailedDoNotRetry = 2,
}
