/*
 * Puts "on" before an action name and raises the result through the table of DynamicDispatcher;
 * junctions decides which names are offered and wired from defaultEvents, not which actions are
 * accepted.
 */
namespace Jorn.V1_0;

/// <summary>Passes actions on as events: the action "Open" raises "onOpen".</summary>
public class EventJunction : DynamicDispatcher, IDynamicActor
{
    public string[]? junctions = ["Junction"];

    public override IEnumerable<string> ListDynamicEvents() => ListDynamicActions().Select(static name => "on" + name);

    public IEnumerable<string> ListDynamicActions() => EventNames.WithoutRepeats(junctions ?? []);

    public void DoAction(Dispatcher sender, string action) => Action(action);

    public void Action(string action) => Raise("on" + action);
}
