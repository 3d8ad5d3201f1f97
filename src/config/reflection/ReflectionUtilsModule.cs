namespace Vexo.ReflectionUtils;

/// <summary>Hooks of the restart; the caches behind them describe code, which a restart does not change.</summary>
public static class ReflectionUtilsModule
{
    public static void StaticCleanup()
    {
    }
}

/// <inheritdoc cref="ReflectionUtilsModule"/>
public static class EngineSerializationUtils
{
    public static void StaticCleanup()
    {
    }
}
