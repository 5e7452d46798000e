using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The wait for a warp. It has a template of its own, so that it never takes over or closes another owner's wait.</summary>
public sealed class Dialog_AreaWarpInfo : Dialog_Wait
{
    public new const string Path = "prefabs/orvLUMO/Dialog/AreaWarpInfo";

    public static Dialog_AreaWarpInfo CreateWindow() => Open<Dialog_AreaWarpInfo>(Path, once: false);

    [ModuleInitializer]
    internal static new void Register() => Template.Add(Path, static root =>
    {
        WaitingPaper paper = root.Waiting(dims: true);
        root.Add(new Dialog_AreaWarpInfo { Paper = paper, m_messageLabel = paper.Message });
    });
}
