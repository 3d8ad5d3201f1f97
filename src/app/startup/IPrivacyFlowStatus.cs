/// <summary>Whether the player is past the consent screens of the start-up.</summary>
[GameService]
public interface IPrivacyFlowStatus
{
    [WhenAbsent(true)]
    bool IsPastPrivacyFlow { get; set; }

    event Action OnPastPrivacyFlow;

    event Action OnResetPrivacyFlow;
}
