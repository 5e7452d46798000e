using static yxMobile.GachaTutorialStatus;

namespace yxMobile;

/// <summary>A new player's first play is guided: meanwhile nothing leads away from it.</summary>
public sealed partial class DressUpGachaControl
{
    private TutorialMode m_tutorialMode;

    public enum TutorialMode
    {
        NONE = 0, START = 10, MESSAGE1 = 20, MESSAGE2 = 30, MESSAGE3 = 40
    }

    public TutorialMode GetTutorialMode() => m_tutorialMode;

    public void SetTutorialMode(TutorialMode mode) => m_tutorialMode = mode;

    public void InitTutorialMode(bool tutorial) => m_tutorialMode = tutorial ? TutorialMode.START : TutorialMode.NONE;

    public void OnFinishedGachaTutorial()
    {
        GachaMenuEnable();
        GachaCloseBtnEnable();
    }

    /// <summary>The server has ended it. The notice about a failed play leads out of the window anyway.</summary>
    public void OnCancelGachaTutorial()
    {
        if (m_tutorialMode is not (TutorialMode.NONE or TutorialMode.MESSAGE3) && m_mode != Mode.ERROR)
        {
            OpenErrorDialog(Texts.GACHA_LESSON_END, Mode.EXIT);
        }
    }

    public void sendTutorialPlayState() => Report(State.WAIT, State.PLAYED);

    public void sendTutorialGachaError() => Report(State.PLAYED, State.GACHA_ERROR);

    private void Report(State from, State to)
    {
        if (Game.getGachaTutorialState() == from)
        {
            Requests.clientGachaTutorilStatusResponse(to);
            Game.changeGachaTutorialStatus(to);
        }
    }
}
