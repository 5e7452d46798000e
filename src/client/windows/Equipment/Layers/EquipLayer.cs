namespace yxMobile;

/// <summary>What the layers of the two equipment windows have in common: they hand the server's answers to the view.</summary>
public abstract class EquipLayer<TView>(int type, string typeName, string path) : WindowLayer<TView>(type, typeName) where TView : EquipWindowControlBase
{
    protected override bool ToleratesSecondOpen => true;

    public void recvItemCommandResult(int command, int result) => View?.recvItemCommandResult(command, (CItemWindow.ItemCommandResult)result);

    /// <summary>The item box has changed.</summary>
    public void syncItemListNotify() => View?.syncItemListNotify();

    public void recvReinforceSkillInfo() => View?.recvReinforceSkillInfo();

    protected override TView? Open(int param)
    {
        TView? view = ZQUITools.OpenPrefab(null, Template.Find(path), addDepth: Sizes.WindowDepth)?.Get<TView>();
        view?.Left = Leave;
        view?.initialize();
        return view;
    }

    /// <summary>What the player has looked at is no longer new.</summary>
    protected override void Closed() => Game.UpdateArmsTimeStamp();

    private void Leave(bool toMenu)
    {
        if (toMenu)
        {
            Back();
        }
        else
        {
            closeLayer();
        }
    }
}
