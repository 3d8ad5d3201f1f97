public interface IChainedSyncService;

public interface IChainedEventsSyncService : IChainedSyncService;
