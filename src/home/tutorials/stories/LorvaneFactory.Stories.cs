public partial class LorvaneFactory
{
    static partial void AddStorySequenceFactories(IServiceFactory factory) => factory.Add<IStorySequenceCfgWrapper, StorySequenceCfgWrapper>();
}
