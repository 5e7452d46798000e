/*
 * Gives the loading screen the calls for its bar: starting and ending, progress, labels and
 * drawing. Each of them goes straight to NotBuilt.Yet, and the one thing an instance keeps is
 * which of the two screens it was made for.
 */
namespace yxMobile;

/// <summary>The bar of the loading screen.</summary>
public sealed partial class UI_ProgressBar(bool useLoading2)
{
    /// <summary>One of the two screens.</summary>
    public readonly bool m_useLoading2 = useLoading2;

    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void start() => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    /// <summary>
    /// The generic form serves the calls that owe a value. No field holds progress, so nothing
    /// given to a setter can be read back here.
    /// </summary>
    public bool isComplete() => NotBuilt.Yet<bool>();

    public void procceed(int time) => NotBuilt.Yet();

    public void setRealProgress(int percent) => NotBuilt.Yet();

    public void setViewProgress(int percent) => NotBuilt.Yet();

    /// <summary>Hundredths of a percent.</summary>
    public int getRealProgress() => NotBuilt.Yet<int>();

    public int getViewProgress() => NotBuilt.Yet<int>();

    public void setProgressRate(int rate) => NotBuilt.Yet();

    public void setLabel(string? text) => NotBuilt.Yet();

    public void setDownLabel(string? text) => NotBuilt.Yet();

    public void setDebugLabel(string? text) => NotBuilt.Yet();

    public void showProgressBar(bool show) => NotBuilt.Yet();

    public void draw(Graphics? g, int ofsX, int ofsY, bool dispPhoneInfo) => NotBuilt.Yet();
}
