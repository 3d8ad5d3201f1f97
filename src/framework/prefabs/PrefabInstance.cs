namespace Jorn.V1_1;

/// <summary>A placeholder that turns a template into a live copy when somebody needs it.</summary>
public class PrefabInstance : Component
{
    /// <summary>Runs the action once the controller of a type is ready, loading its screen if need be.</summary>
    public static void UseType<T>(Func<bool> isReadyFunc, Action action, bool callOnFailure = false, bool activityIndicator = true, int index = 0) =>
        UseType(typeof(T), isReadyFunc, action, callOnFailure, activityIndicator, index);

    public static void UseType(Type type, Func<bool> isReadyFunc, Action action, bool callOnFailure = false, bool activityIndicator = true,
        int index = 0) => throw new NotImplementedException();
}
