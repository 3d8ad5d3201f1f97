[GameService]
public interface IRewardViewDipsService;
