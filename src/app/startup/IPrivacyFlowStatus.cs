/// <summary>Whether the player is past the consent screens of the start-up.</summary>
public interface IPrivacyFlowStatus
{
    bool IsPastPrivacyFlow { get; set; }

    event Action OnPastPrivacyFlow;

    event Action OnResetPrivacyFlow;
}
