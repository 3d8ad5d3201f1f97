[GameService]
public interface IPrizeMatchConfig;
