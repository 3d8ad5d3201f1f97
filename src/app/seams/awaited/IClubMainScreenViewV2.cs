/// <summary>
/// A distinct type of full-screen view, with no members beyond IFullScreenView.
/// </summary>
public interface IClubMainScreenViewV2 : IFullScreenView;
