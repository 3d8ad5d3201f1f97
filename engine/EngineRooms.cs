namespace Engine;

/// <summary>The one list of the engine's systems, in the order in which they work within a stage.</summary>
internal static class EngineRooms
{
    private static bool joined;

    public static void Join()
    {
        if (joined)
            return;
        joined = true;
        AnimationRoom.Join();
        Preferences.Join();
        InterfaceRoom.Join();
        Colliders.Join();
        Drawing.Join();
    }
}
