namespace HomeScreenFlow;

public partial class FlowConfig
{
    /// <summary>Builds one configuration after the other.</summary>
    public partial class Builder
    {
        private FlowConfig flowConfig = new();

        public Builder GameObjectController(GameObject go) => With(config => config.GameObjectOfController = go);

        public Builder IsCovered(Func<bool> question) => With(config => config.IsCovered = question);

        public Builder HasLeft(Func<bool> question) => With(config => config.HasLeft = question);

        public Builder SetControllerGameState(Action? action) => With(config => config.SetControllerGameState = action);

        public Builder SetControllerGameStateToIdle(Action? action) => With(config => config.SetControllerGameStateToIdle = action);

        public Builder InvokeOnIdle(Action? action) => With(config => config.InvokeOnIdle = action);

        public Builder TryClickLevelNode(Action? action) => With(config => config.TryClickLevelNode = action);

        public Builder AfterLevelDipsNotCanceled(Action? action) => With(config => config.AfterLevelDipsNotCanceled = action);

        public Builder MapDipsNotCanceled(Action? action) => With(config => config.MapDipsNotCanceled = action);

        public Builder CheckForTrackUnlockMessage(bool val) => With(config => config.CheckForTrackUnlockMessage = val);

        public Builder ShouldTriggerAfterLevelDips(bool val) => With(config => config.ShouldTriggerAfterLevelDips = val);

        public Builder ShouldShowMainDipsCheck1(bool val) => With(config => config.ShouldShowMainDipsCheck1 = val);

        public Builder ShouldShowMainDipsCheck2(bool val) => With(config => config.ShouldShowMainDipsCheck2 = val);

        public Builder ShouldDoStarRewardAnim(bool val) => With(config => config.ShouldDoStarRewardAnim = val);

        public Builder HasPlayerLandedOnIslandMap(bool val) => With(config => config.HasPlayerLandedOnIslandMap = val);

        public Builder FromPregameCloseButtonClick(bool val) => With(config => config.FromPregameCloseButtonClick = val);

        public Builder IsShowFromLeavingClub(bool val) => With(config => config.IsShowFromLeavingClub = val);

        public Builder AfterLevelTrigger(DIPSTriggerType triggerType) => With(config => config.AfterLevelTrigger = triggerType);

        public Builder MapLoadTrigger(DIPSTriggerType triggerType) => With(config => config.MapLoadTrigger = triggerType);

        public FlowConfig Build()
        {
            Validate();
            var finished = flowConfig;
            flowConfig = new FlowConfig();
            return finished;
        }

        public void Validate()
        {
            if (!flowConfig.GameObjectOfController.Exists())
                throw new ArgumentNullException(null, $"{nameof(GameObjectOfController)} can not be null");
        }

        private Builder With(Action<FlowConfig> set)
        {
            set(flowConfig);
            return this;
        }
    }
}
