/// <summary>
/// An empty interface outside SeamServices.All, so SeamReport's service list omits it.
/// </summary>
public interface IPrivacyFlowStatus;
