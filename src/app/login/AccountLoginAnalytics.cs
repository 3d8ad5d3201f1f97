/// <summary>
/// Reports the steps of the iOS account deletion prompt as UI events. The name of the enum member
/// is sent as text, so renaming a member changes the reported value.
/// </summary>
public enum IosAccountDeletionState
{
    PopupShowed,
    OkClicked,
    CancelClicked,
}

public interface IAccountLoginAnalytics
{
    void SendIosAccountDeletionConfirmationEvent(IosAccountDeletionState state);
}

public sealed class AccountLoginAnalytics(ILorvaneAnalyticsV2Service analyticsService) : IAccountLoginAnalytics
{
    public void SendIosAccountDeletionConfirmationEvent(IosAccountDeletionState state)
    {
        try
        {
            analyticsService.SendUIEvent("player_profile", "delete_request", state.ToString());
        }
        catch (Exception exception)
        {
            // A failed report is only logged, so the caller's deletion flow goes on.
            HOKU.Error("AccountLoginAnalytics.SendIosAccountDeletionConfirmationEvent exception", HOKU.Topic.LOGIN, exception);
        }
    }
}
