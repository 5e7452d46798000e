/*
 * Carries the inn's traffic between the server and the view. SetInnParameter must come before the
 * layer opens, because Open hands the stored npc and inn type to the view, which then sends the
 * request. The recv methods decode the answers and pass them on; with no view left, an answer is
 * read and dropped.
 */
namespace yxMobile;

/// <summary>A night at the inn. The view asks; this reads the answers.</summary>
public sealed class CInnWindow() : WindowLayer<InnWindowControl>(GameDataSet.CTRLMODE_INN_WINDOW, "InnWindow")
{
    private const int Offered = 1;

    private int m_npcId, m_innType;

    protected override bool ToleratesSecondOpen => true;

    public void SetInnParameter(int npcId, int innType) => (m_npcId, m_innType) = (npcId, innType);

    public void cleanup() => closeLayer();

    public void recvInnReserveResult(BinaryAdapter body)
    {
        // The reads follow the order of the fields in the message and must keep it. The amounts
        // and the title are read for a refusal too, since the texts come after them.
        int result = body.readInt8();
        long transactionId = body.readInt64();
        long free = body.readInt64();
        long paid = body.readInt64();
        long cost = body.readInt64();
        string title = body.readString8S();
        string[] messages = ReadMessages(body);
        if (result == Offered)
        {
            View?.InitializeWindow(transactionId, title, At(messages, 0), At(messages, 1), notEnoughMsg: At(messages, 2), yesBtnText: At(messages, 3),
                moneyFormat: At(messages, 4), cost, new(free, paid));
        }
        else
        {
            // In a refusal the first text is the reason; in an offer the same place holds the
            // first message.
            View?.SetInnReserveError(At(messages, 0));
        }
    }

    public void recvInnStayRequestResult(BinaryAdapter body)
    {
        int result = body.readInt8();
        View?.SetInnStayRequestResult(result, body.readString16S());
    }

    public void recvInnStayResult(BinaryAdapter body)
    {
        int result = body.readInt8();
        View?.SetInnStayResult(result, At(ReadMessages(body), 0));
    }

    protected override InnWindowControl Open(int param)
    {
        InnWindowControl view = OpenTemplate(InnWindowControl.Path);
        view.InnReserveStart(m_npcId, m_innType);
        return view;
    }

    /// <summary>
    /// Clears the parameters, so a later opening can't reuse the previous innkeeper's.
    /// </summary>
    protected override void Closed() => SetInnParameter(npcId: 0, innType: 0);

    /// <summary>
    /// A text the server left out becomes "", so a short list doesn't throw.
    /// </summary>
    private static string At(string[] messages, int index) => messages.ElementAtOrDefault(index) ?? "";

    /// <summary>
    /// The count is a signed byte; a negative one is read as zero texts.
    /// </summary>
    private static string[] ReadMessages(BinaryAdapter body) =>
        body.ReadList(Math.Max((int)body.readInt8(), 0), static from => from.readString16S()) ?? [];
}
