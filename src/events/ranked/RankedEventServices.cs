[GameService]
public interface IRankedEventAnalytics;

public interface IRankedEventsConfigDB;
