using static Card;

public partial class PlayfieldData
{
    /// <summary>The packed word of a slot: kind, rank, suit and the index of its hazard setting, from the lowest bit up.</summary>
    public partial struct CardData
    {
        private const int NoAuxiliaryData = -1;

        public CardType cardType
        {
            readonly get => (CardType)Read(CardType_Shift, CardType_Mask);
            set => Write((int)value, CardType_Shift, CardType_Mask);
        }

        /// <summary>The joker stands for a rank that the deal decides.</summary>
        public FaceValue cardFaceValue
        {
            readonly get => (FaceValue)Read(FaceValue_Shift, FaceValue_Mask);
            set => Write((int)value, FaceValue_Shift, FaceValue_Mask);
        }

        public Suit cardSuit
        {
            readonly get => (Suit)Read(Suit_Shift, Suit_Mask);
            set => Write((int)value, Suit_Shift, Suit_Mask);
        }

        /// <summary>The place of this slot's totem or crystal setting in the level, or -1.</summary>
        public int auxiliaryDataIndex
        {
            readonly get => Read(Aux_Shift, Aux_Mask) is var index && index == Aux_Mask ? NoAuxiliaryData : index;
            set
            {
                if (value is < NoAuxiliaryData or >= Aux_Mask)
                    throw new InvalidOperationException($"{value}is out of -1 to 6 range");
                Write(value, Aux_Shift, Aux_Mask);
            }
        }

        private readonly int Read(int shift, int mask) => cardValues >> shift & mask;

        private void Write(int value, int shift, int mask) => cardValues = (ushort)(cardValues & ~(mask << shift) | (value & mask) << shift);
    }
}
