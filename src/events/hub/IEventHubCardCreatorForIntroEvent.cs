/// <summary>The cards of the first event that a player meets.</summary>
[GameService]
public interface IEventHubCardCreatorForIntroEvent
{
    bool NeedsToCompleteIntroEvent();
}
