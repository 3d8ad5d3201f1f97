/// <summary>
/// Destroys the game object it is attached to when the application quits.
/// </summary>
public sealed class DestroyOnApplicationQuit : Component
{
    protected override void OnAppQuit() => Destroy(GameObject);
}
