namespace yxMobile;

/// <summary>Hears the buttons of the titles' window.</summary>
public interface DegreeClickListener
{
    void OnClickBack();

    void OnClickClose();

    /// <param name="tagNo">0 left, 1 centre, 2 right.</param>
    void OnClickTag(int tagNo);

    void OnClickDecide();

    /// <summary>The button of a message.</summary>
    void OnClickConfirm();
}
