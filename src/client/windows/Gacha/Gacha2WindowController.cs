namespace yxMobile;

/// <summary>The open window of draws.</summary>
public sealed partial class Gacha2WindowController : Behaviour
{
    public const int BOXGACHA_RESULT_OK = 1;

    /// <summary>Notes of a draw, and of the box where prizes wait.</summary>
    public const int ATTENSION_CONFIRMTYPE_GACHA = 1, ATTENSION_CONFIRMTYPE_STORAGE = 2;

    public Gacha2Detail? m_detailInfo;
    public Gacha2StorageWindowController? m_storageWindow;
    public Gacha2Info? m_selectedGachaInfo;

    public void ReceiveError(int code) => NotBuilt.Yet();

    public void ReceiveGachaListResult(int code) => NotBuilt.Yet();

    public void ReceiveGachaDetailInfo(int code) => NotBuilt.Yet();

    public void ReceiveExecuteGacha(int code) => NotBuilt.Yet();

    public void ConfirmedResult() => NotBuilt.Yet();
}
