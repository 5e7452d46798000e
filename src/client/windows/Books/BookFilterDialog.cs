namespace yxMobile;

/// <summary>Asks for the class whose pages the book shows.</summary>
public sealed class BookFilterDialog : ItemWindow_Dialog
{
    private const int Width = 860, Columns = 5;

    /// <summary>A class that no page is for.</summary>
    private const int Enchanter = 8;

    /// <summary>In this order; the first stands for all classes.</summary>
    private static readonly int[] m_classBitList =
        [GameDataSet.CLASS_BIT_ALL, 1, 2, 4, 16, 32, 64, 128, 256, 512, 1024, 2048, 4096, 8192, 0x4000, 0x8000];

    private readonly Flow m_gridEnableJob;
    private readonly Button m_button;

    public BookFilterDialog(Node root) : base(root.Dialog("glyph_filter-variant", ButtonKind.Plain, Width))
    {
        Window.Header.Text("Title", Texts.BOOK_FILTER, TextStyle.Button);
        m_gridEnableJob = Window.Body.Grid(Columns, "Classes", Sizes.Small);
        m_button = AddCloseButton(Texts.MES_INDEX_COMMON_CLOSE_STR);
        m_button.OnClick.Add(() => IsOpen = false);
    }

    public bool IsOpen { get; private set; }

    private static CBookWindow2 Layer => Game.m_BookWindow;

    /// <summary>Offers the classes that the player may know of. Then run the dialog.</summary>
    public void Open()
    {
        m_gridEnableJob.Clear();
        foreach (int bit in m_classBitList.Where(static bit => bit != Enchanter && (bit & GameDataSet.DispEquipLimitClassBitMask) != 0))
        {
            BookFilterIcon icon = BookFilterIcon.Create(m_gridEnableJob);
            bool isChosen = bit == Layer.SelectedJobBit;
            icon.SetParam(bit, isChosen, () =>
            {
                OnClickFilter(bit);
                Close();
                IsOpen = false;
            });
            Window.Focus.First = isChosen ? icon.Button.Node : Window.Focus.First;
        }
        IsOpen = true;
    }

    public void OnClickFilter(int jobBit) => Layer.SelectedJobBit = jobBit;

    [Spare]
    public void RegisterApplyCallBack(Action callback) => m_button.OnClick.Add(callback);
}
