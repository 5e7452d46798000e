namespace yxMobile;

/// <summary>Skills that work by themselves. The server is asked for them at each opening.</summary>
public sealed class CPassiveSkillWindow() : WindowLayer<PassiveWindowControl>(GameDataSet.CTRLMODE_PASSIVE_SKILL_WINDOW, "PassiveSkillWindow")
{
    private readonly AnswerWait _answer = new();

    public static bool isEnablePassiveWindow() => true;

    public void initialize() => closeLayer();

    /// <param name="result">1 when the list has come, -1 when not.</param>
    public void SetCommunicateResult(int result)
    {
        if (_answer.End())
        {
            View?.SetCommunicateResult(result, Game.m_passiveSkillList);
        }
    }

    protected override PassiveWindowControl Open(int param)
    {
        PassiveWindowControl view = OpenTemplate(PassiveWindowControl.Path);
        Game.clearPassiveSkillList();
        Requests.clientPassiveSkillListRequest();
        _answer.Begin(view.ShowNoAnswer);
        return view;
    }

    protected override void Closed() => _answer.End();
}
