[GameService]
public interface IStoreInventoryUIUpdater
{
    void Update();
}
