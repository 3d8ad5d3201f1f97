public partial class LorvaneFactory
{
    /// <summary>
    /// Lets StorySequenceController receive its source of steps through the interface.
    /// </summary>
    private static partial void AddStorySequenceFactories(IServiceFactory factory) => factory.Add<IStorySequenceCfgWrapper, StorySequenceCfgWrapper>();
}
