namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class multiArmBandit
    {
        public class get : Endpoint
        {
            public override string Url => "multi_arm_bandit";

            public IEndpointExecutor<MultiArmBanditModel[]> Get() => Getting<MultiArmBanditModel[]>();
        }

        public class offerImpression : Endpoint
        {
            public override string Url => "multi_arm_bandit/offer_impression";

            public IEndpointExecutor Post(MultiArmBanditModel bandit) => Posting<MultiArmBanditModel>(bandit);
        }

        public class offerAccepted : Endpoint
        {
            public override string Url => "multi_arm_bandit/offer_accepted";

            public IEndpointExecutor Post(MultiArmBanditModel bandit) => Posting<MultiArmBanditModel>(bandit);
        }
    }
}
