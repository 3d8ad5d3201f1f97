/*
 * One analytics call for level events; without a builder, SeamServices registers a neutral answer.
 */
using LorvaneGame.Analytics.Params;

[GameService]
public interface ILevelAnalyticHelper
{
    void SendEventForParams(LevelEventParams levelEventParams);
}
