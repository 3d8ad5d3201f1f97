/*
 * Packs a slot's place, turn and card into five 16-bit fields and converts on each access, so a
 * property gives back the rounded value and not exactly what was set. Place and half angle are
 * scaled integers; kind, rank, suit and setting index share cardValues through Read and Write. The
 * setters don't touch the runtime cache, so after a move InitObb or CalculateCoveringCards must
 * run before overlaps are tested. As a struct it must be changed in the level's array itself, not
 * in a copy.
 */
using static Card;

public partial class PlayfieldData
{
    /// <summary>One slot of a layout, packed into ten bytes.</summary>
    [Serializable]
    public partial struct CardData
    {
        public const int Aux_NumberOfBits = 3;
        public const int Aux_Mask = 7;
        public const int Aux_Shift = 13;

        /// <summary>
        /// Kind takes bits 0 to 5, rank 6 to 9, suit 10 to 12 and the setting index 13 to 15. All
        /// 16 bits are taken, so widening one field means moving others and changes what stored
        /// values mean.
        /// </summary>
        private const int CardType_Shift = 0;
        private const int CardType_Mask = 0x3F;
        private const int FaceValue_Shift = 6;
        private const int FaceValue_Mask = 0xF;
        private const int Suit_Shift = 10;
        private const int Suit_Mask = 7;
        private const int NoAuxiliaryData = -1;

        /// <summary>
        /// Step and scale must stay reciprocal, here 0.0005 and 2000, or a value would change with
        /// each round trip. A short then reaches about 16.38 either way.
        /// </summary>
        private const float PositionStep = 0.0005f;
        private const float PositionScale = 2000;
        /// <summary>
        /// Reciprocal to its scale too. The range of about 4.09 radians either way holds the half
        /// angle of a full turn.
        /// </summary>
        private const float HalfAngleStep = 0.000125f;
        private const float HalfAngleScale = 8000;

        public short x;
        public short y;
        public short z;

        /// <summary>Half of the turn about the z axis, as the rotation's quaternion needs it.</summary>
        public short compressedHalfAngle;

        /// <summary>Kind, rank, suit and the index of a hazard's setting, from the lowest bit up.</summary>
        public ushort cardValues = Aux_Mask << Aux_Shift;

        /// <summary>
        /// Created on first use. A copy of the slot made after that shares the same cache object.
        /// </summary>
        private CardDataRuntimeCache? runtimeCache;

        /// <summary>
        /// Lets the initialiser of cardValues run, which sets the index to none. default(CardData)
        /// and the elements of a new array skip it and have index 0.
        /// </summary>
        public CardData()
        {
        }

        public Vector3 cardPos
        {
            readonly get => new(DecompressPositionValue(x), DecompressPositionValue(y), DecompressPositionValue(z));
            // All three are converted before any is stored, so an overflow in one leaves the old
            // place whole.
            set => (x, y, z) =
                (CompressPositionValueChecked(value.x), CompressPositionValueChecked(value.y), CompressPositionValueChecked(value.z));
        }

        public float halfAngle
        {
            readonly get => DecompressHalfAngleValue(compressedHalfAngle);
            set => compressedHalfAngle = CompressHalfAngleValueChecked(value);
        }

        public Quaternion cardRot
        {
            readonly get => new(0, 0, MathF.Sin(halfAngle), MathF.Cos(halfAngle));
            // A quaternion and its negative are the same rotation, so the sign is flipped where w
            // is negative and Asin's range suffices. A turn of 270 degrees has half angle 135 and
            // comes back as -45, a turn of -90. Only turns about z can be kept.
            set => halfAngle = value.w < 0 ? -MathF.Asin(value.z) : MathF.Asin(value.z);
        }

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
                // -1 masked with 7 is 7, which the getter reads as no index; that is why 7 itself
                // is refused above.
                Write(value, Aux_Shift, Aux_Mask);
            }
        }

        /// <summary>
        /// Needs a slot with a setting: -1 or an index past the array throws. LevelRules reports
        /// such slots.
        /// </summary>
        public readonly HazardMultiLock.MultiLockSetting GetMultiLockSetting(PlayfieldData playfield) => playfield.multiLockData[auxiliaryDataIndex];

        public readonly HazardCrystal.CrystalHazardSetting GetCrystalHazardSetting(PlayfieldData playfield) =>
            playfield.crystalHazardData[auxiliaryDataIndex];

        public static short CompressPositionValueChecked(float value) => Checked(value * PositionScale);

        public static short CompressPositionValueClamped(float value) => Clamped(value * PositionScale);

        public static float DecompressPositionValue(short value) => value * PositionStep;

        public static short CompressHalfAngleValueChecked(float value) => Checked(value * HalfAngleScale);

        public static short CompressHalfAngleValueClamped(float value) => Clamped(value * HalfAngleScale);

        public static float DecompressHalfAngleValue(short value) => value * HalfAngleStep;

        /// <summary>
        /// Throws OverflowException when the rounded value doesn't fit a short, which the text
        /// reader turns into an error about the slot.
        /// </summary>
        private static short Checked(float scaled) => checked((short)MathF.Round(scaled));

        private static short Clamped(float scaled) => (short)Math.Clamp(MathF.Round(scaled), short.MinValue, short.MaxValue);

        private readonly int Read(int shift, int mask) => cardValues >> shift & mask;

        /// <summary>
        /// Clears the field's bits, then puts in the new ones and leaves the other fields alone.
        /// Suit 2 becomes 2 &lt;&lt; 10, or 2048. Bits of a value beyond the mask are dropped
        /// without an error.
        /// </summary>
        private void Write(int value, int shift, int mask) => cardValues = (ushort)(cardValues & ~(mask << shift) | (value & mask) << shift);
    }
}
