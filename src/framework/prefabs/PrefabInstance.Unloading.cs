namespace Jorn.V1_1;

/// <summary>Unloading by controller, and what goes in and out of the copies.</summary>
public partial class PrefabInstance
{
    public static bool UnloadType<T>(int index = 0) => UnloadType(typeof(T), index);

    public static bool UnloadType(Type type, int index = 0)
    {
        var found = FindByType(type, index);
        if (!found.Exists())
            return false;
        found.UnInstantiate();
        return true;
    }

    /// <summary>Unloads the screen that a controller is in. Outside of one, the index says which of several placeholders is meant.</summary>
    public static bool UnloadInstance(object? controllerInInstance, int indexInSceneOrder = -1)
    {
        if (controllerInInstance == null)
            return false;
        if (controllerInInstance is Component live && live.Exists() && SceneHelper.SearchUpwardsFor<PrefabInstance>(live.Transform) is { } holder)
        {
            holder.UnInstantiate();
            return true;
        }
        var type = controllerInInstance.GetType();
        if (indexInSceneOrder == -1 && FindAllByType(type).Length > 1)
        {
            Log.Error($"FAILED TO UNLOAD {controllerInInstance} because its PrefabInstance couldn't be found and no indexInSceneOrder was provided.");
            return false;
        }
        if (UnloadType(type, Math.Max(0, indexInSceneOrder)))
            return true;
        if (!AttributeUtils.HasAttribute<CanUnloadPrefabInstanceAttribute>(type))
            Log.Error($"FAILED TO UNLOAD {controllerInInstance}, probably because YOU FORGOT TO ADD [CanUnloadPrefabInstance] to {type.Name}.");
        return false;
    }

    /// <summary>Calls back with the T in an object, which may have to be loaded first.</summary>
    public static void LoadAndCall<T>(GameObject root, Action<T>? callback) where T : class =>
        LoadAndCall(callback, root, root.GetComponentInChildren<T>(true));

    /// <param name="instantiator">The placeholder, or something that has one on it or below it.</param>
    /// <param name="cacheInstance">Told what was found, also if that is nothing.</param>
    public static void LoadAndCall<T>(Action<T>? callback, EngineObject? instantiator, T? instance, Action<T?>? cacheInstance = null) where T : class
    {
        if (instance.Exists())
        {
            callback?.Invoke(instance);
            return;
        }
        var placeholder = instantiator.OrNull() switch
        {
            PrefabInstance itself => itself,
            Component component => component.GetComponentInChildren<PrefabInstance>(true),
            GameObject owner => owner.GetComponentInChildren<PrefabInstance>(true),
            _ => null,
        };
        placeholder?.Instantiate(copy =>
        {
            if (copy == null)
                return;
            var found = copy.GetComponent<T>();
            cacheInstance?.Invoke(found);
            if (found != null)
                callback?.Invoke(found);
        });
    }

    /// <summary>Moves an object below another one so that it survives when that is unloaded.</summary>
    public static void SetParent(Transform child, Transform? parent, bool worldPositionStays = true)
    {
        if (parent.Exists() && SceneHelper.SearchUpwardsFor<PrefabInstance>(parent) != null
            && child.GetComponent<IPrefabInstanceUnloadListener>() == null)
            child.GameObject.AddComponent<AutoUnparentOnPrefabInstanceUnload>();
        child.SetParent(parent, worldPositionStays);
    }
}
