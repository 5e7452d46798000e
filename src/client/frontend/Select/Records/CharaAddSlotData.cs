/*
 * Carries the result code and message of one slot purchase, with the codes to compare it against;
 * only OK and PROCESSING are above 0.
 */
namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>The purchase of a slot, and how it ended.</summary>
    public sealed class CharaAddSlotData
    {
        public const int CHARACTER_SLOT_BUY_RESULT_OK = 1;
        public const int CHARACTER_SLOT_BUY_RESULT_PROCESSING = 2;
        public const int CHARACTER_SLOT_BUY_RESULT_ERROR = 0;
        public const int CHARACTER_SLOT_BUY_RESULT_MAX = -1;
        public const int CHARACTER_SLOT_BUY_RESULT_KX_NOT_ENOUGH = -2;
        public const int CHARACTER_SLOT_BUY_RESULT_BUSY = -101;
        public const int CHARACTER_SLOT_BUY_RESULT_CANCEL = -900;

        /// <summary>
        /// Set explicitly because an int's default of 0 equals CHARACTER_SLOT_BUY_RESULT_ERROR, so
        /// an unanswered purchase would read as failed.
        /// </summary>
        public int m_resultCode = CHARACTER_SLOT_BUY_RESULT_PROCESSING;
        public string? m_message;
    }
}
