public interface IStoreInventoryUIUpdater
{
    void Update();
}
