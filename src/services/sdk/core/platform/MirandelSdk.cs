namespace Brontal;

/// <summary>Keeps the one object that carries the components of the SDK through all scenes.</summary>
public static class MirandelSdk
{
    public const string ObjectName = nameof(BrontalPlatform);

    private static GameObject? persistentObject;

    public static GameObject PersistentObject
    {
        get
        {
            if (persistentObject.Exists())
                return persistentObject;
            persistentObject = new GameObject(ObjectName);
            SceneManager.KeepAcrossLoads(persistentObject);
            return persistentObject;
        }
    }

    public static T InitializeSingletonComponent<T>() where T : Component, new() =>
        SceneManager.FindComponent<T>(true) ?? PersistentObject.AddComponent<T>();
}
