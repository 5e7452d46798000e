using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Lists the extra values that reinforcement can give an item.</summary>
public sealed class ReinforceAdditionalParamListWindow : WindowView
{
    public const string Path = "Reinforce/ReinforceAdditionalParamListWindow";

    private readonly Label _message;
    private Action? m_resultEndCallback;

    private ReinforceAdditionalParamListWindow(Node root) : base(root.Dialog("glyph_anvil", ButtonKind.Plain))
    {
        _message = Window.Body.Paragraph("Message", style: TextStyle.Strong);
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(OnClickYes);
    }

    public void Init(ItemDataSet item)
    {
        _message.Text = FormatTextCodeToUICode.ConvertToUICode(Texts.MES_INDEX_REINFORCE_LOTTERY_LIST_DESC.Replace("<ITEMNAME>", item.getName()));
        NotBuilt.Yet(); // the rows, from the server's table of random values
    }

    public void SetResultEndCallback(Action callback) => m_resultEndCallback = callback;

    public void OnClickYes()
    {
        m_resultEndCallback?.Invoke();
        Scene.Destroy(Node);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ReinforceAdditionalParamListWindow(root)));
}
