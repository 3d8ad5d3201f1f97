/// <summary>The best of a club get a chest of their own.</summary>
public class InboxClubRewardClubMvpUiCtrl : InboxGiftboxUiCtrl;
