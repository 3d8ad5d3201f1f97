namespace GenericScrollableBackground;

/// <inheritdoc/>
public sealed class ScrollableBackgroundLevelStatusData : LevelStatusRecord;
