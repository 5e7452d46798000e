namespace yxMobile;

/// <summary>Hears what the player does on the creation screen.</summary>
public interface CharaMakeClickListener
{
    void OnClick(int type);

    void OnClickItem(int mode, int index);

    void OnClickJob(int jobId);

    void OnClickInputName();

    void OnClickStart();

    void OnClickRandom();

    void OnClickExchangeDressup();

    void OnClickHeader(int no);

    void OnClickDialog(ZQDialogResult.ResultCode result);

    void OnClickDebugAnimation();
}
