[NotBuilt]
public partial class Spawner : Component
{
    public GameObject? prefab;

    public void Spawn(Dispatcher? sender = null)
    {
    }
}
