/*
 * A component whose state changes and actions do nothing; waiting returns null, not a handle.
 */
namespace Jorn.V1_1;

[NotBuilt]
public class EventStates : Component
{
    public void ChangeStateTo(string nextState)
    {
    }

    public CoroutineHandle? WaitForChangeStateTo(string nextState) => null;

    public void DoConditionalAction(string actionName)
    {
    }
}
