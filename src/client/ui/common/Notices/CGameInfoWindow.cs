namespace yxMobile;

/// <summary>One line of news at a time, over the world.</summary>
public sealed class CGameInfoWindow : IModeGameMainObserver
{
    private const float UsualTime = 5;

    private readonly List<(string Message, int Text, int Shadow, Alignment Alignment, float Seconds)> _waiting = [];
    private float _left;
    private bool _isShown, _isHidden;

    /// <param name="colorF">0xAARRGGBB, as the shadow's.</param>
    /// <param name="dispSec">0 for the usual time.</param>
    public void startMessage(string message, int colorF, int colorS, Alignment alignment, float dispSec) =>
        _waiting.Add((message, colorF, colorS, alignment, dispSec > 0 ? dispSec : UsualTime));

    /// <summary>Comes at once, before those that wait.</summary>
    public void startMessageFirst(string message, int colorF, int colorS, float dispSec)
    {
        _waiting.Insert(0, (message, colorF, colorS, Alignment.Left, dispSec > 0 ? dispSec : UsualTime));
        _left = 0;
    }

    /// <summary>Another character plays.</summary>
    public void characterCleanup() => cleanup();

    public void cleanup()
    {
        _waiting.Clear();
        Hide();
    }

    public void proceed(float flameTime)
    {
        _left -= flameTime;
        if (_left > 0 || _isHidden)
        {
            return;
        }
        if (_waiting.Count == 0)
        {
            Hide();
            return;
        }
        (string message, int text, int shadow, Alignment alignment, float seconds) = _waiting[0];
        _waiting.RemoveAt(0);
        (_left, _isShown) = (seconds, true);
        if (alignment == Alignment.Center)
        {
            MainScreen.Instance?.ShowGameInfoTextCenter(message, text, shadow);
        }
        else
        {
            MainScreen.Instance?.ShowGameInfoText(message, text, shadow);
        }
    }

    public void exit() => cleanup();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    /// <summary>Goes with the rest of the field display; what waits comes when that is back.</summary>
    public void draw(Graphics g, int drawType, int dcFlags)
    {
        _isHidden = (dcFlags & IModeGameMainObserverDCF.DCF_UI_HIDE) != 0;
        if (_isHidden)
        {
            Hide();
        }
    }

    private void Hide()
    {
        if (_isShown)
        {
            (_isShown, _left) = (false, 0);
            MainScreen.Instance?.HideGameInfoText();
        }
    }

    public enum Alignment
    {
        Left, Center
    }
}
