using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

/// <summary>Lets content name the game's classes and levels from the moment that any of them is used.</summary>
internal static class GameTypes
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "This is the application, though another project starts it.")]
    public static void Include()
    {
        TypeNames.Include(typeof(GameTypes).Assembly, "Jorn.V1_1");
        Resources.Provide(LevelFiles.Load);
    }
}
