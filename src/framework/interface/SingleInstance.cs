/// <summary>For components of which a scene has one: the newer one stays.</summary>
internal static class SingleInstance
{
    public static void Replace<T>(T? old, T now) where T : Component
    {
        if (!old.Exists() || old == now)
            return;
        Log.Warning($"Replacing {old} with {now} as {typeof(T).Name}.Inst", now);
        EngineObject.Destroy(old);
    }
}
