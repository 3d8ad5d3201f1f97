namespace Jorn.V1_0;

/// <summary>Takes actions by name instead of having a method for each.</summary>
public interface IDynamicActor
{
    IEnumerable<string> ListDynamicActions();

    void DoAction(Dispatcher sender, string action);
}
