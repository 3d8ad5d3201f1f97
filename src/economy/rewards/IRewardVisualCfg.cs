/// <summary>How rewards look.</summary>
[GameService]
public interface IRewardVisualCfg;
