using System.Collections;
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>
/// Shows what may be found somewhere, and sells one thing about it. The filter is that of the bag. Its logic tells it every result
/// of a request.
/// </summary>
public abstract class FindsView : ItemTradeView
{
    protected const int FailedMessage = 3530;

    private const int NoAnswerMessage = 3529;

    protected readonly Button m_buttonBuy;

    private readonly ItemList<ItemDataSet> m_grid;
    private readonly Label m_korbNum, m_kxNum;
    private Dialog_Wait? m_communicateDialog;
    private Func<bool>? _buy;
    private Action? _close;
    private List<ItemDataSet> m_itemDataList = [];

    protected FindsView(Node root, string sign, string buyText) : base(root, sign, static tools => new InfoBrokerSort(tools))
    {
        (_, m_kxNum) = Window.Header.Purse("Kx", "sign_gem");
        (_, m_korbNum) = Window.Header.Purse("Korb", "sign_money");
        m_grid = _listColumn.List<ItemDataSet>("Items", BuildRow);
        m_grid.EmptyText = Texts.FINDS_NONE;
        m_grid.Picked += ShowInfo;
        Price = m_actionFooter.Row("Price", Sizes.Small);
        m_buttonBuy = m_actionFooter.Button("Buy", buyText, ButtonKind.Yes, "glyph_cart");
        m_actionFooter.SetShown(false);
    }

    protected enum State
    {
        LoadInfo, Select, BuyInfoConfirm, BuyInfo, Result
    }

    /// <summary>What the player reads when the present purchase has gone well; null when the list tells it.</summary>
    public string? Find { get; set; }

    protected State m_state { get; private set; }

    /// <summary>Stands beside the button to buy.</summary>
    protected Flow Price { get; }

    /// <summary>The order is that of the bag, and a change of it changes the bag's too.</summary>
    protected virtual bool SharesOrder => true;

    /// <summary>The text for a player who has too little money.</summary>
    /// <param name="asked">What the server refuses: the items, or a purchase.</param>
    protected abstract int ShortageMessage(State asked);

    /// <summary>The text for a refusal whose reason the server does not tell.</summary>
    /// <inheritdoc cref="ShortageMessage"/>
    protected virtual int FailureMessage(State asked) => FailedMessage;

    /// <param name="buy">Sends the purchase; false when that cannot be done now.</param>
    /// <param name="close">Ends the window.</param>
    public void Init(Func<bool> buy, Action close)
    {
        (_buy, _close) = (buy, close);
        MoneyUpdate();
        m_sort.Init(dispOther: false, SharesOrder ? Game.ItemSortType : 0, SharesOrder && Game.ItemSortDir, baseItemData: null);
        SetBusy(true);
    }

    /// <summary>Every result of a request, one of the NET_RESULT constants of <see cref="FindsLayer{TView}"/>.</summary>
    public void NetworkResult(int result)
    {
        State before = m_state;
        SetBusy(false);
        if (result == FindsLayer.NET_RESULT_OK)
        {
            if (before == State.BuyInfo && Find is { } find)
            {
                m_state = State.Result;
                Run(TellResult(find, closes: false, isDone: true));
            }
            else
            {
                Choose();
            }

            return;
        }

        m_state = State.Result;
        Run(TellResult(Util.getGameMessage(result switch
        {
            FindsLayer.NET_RESULT_TIMEOUT => NoAnswerMessage,
            FindsLayer.NET_RESULT_NOT_ENOUGH_MONEY => ShortageMessage(before),
            _ => FailureMessage(before),
        }), closes: before == State.LoadInfo));
    }

    /// <summary>A category without items gives way to all of them.</summary>
    public override void OnClickFilter(eCategoryType category)
    {
        Sounds.PlaySE(PlaySE_ID.Cursor);
        List<ItemDataSet> all = CreateDataList(), kept = GetFilteredItem(category, all);
        Game.ItemFilterType = Category = kept.Count > 0 ? category : eCategoryType.ALL;
        m_itemDataList = kept.Count > 0 ? kept : all;
        OnClickSortType();
    }

    protected override void Started()
    {
        base.Started();
        m_buttonBuy.OnClick.Add(TapBuyButton);
    }

    protected override void FocusChosen() => m_grid.GiveKeys(m_grid.Chosen, scrolls: EventCamera.Scheme == Scheme.Controller);

    protected override void OnClickSortType()
    {
        m_itemDataList = m_sort.Operator.Sort(m_itemDataList, m_sort.IsLow);
        if (SharesOrder)
        {
            (Game.ItemSortType, Game.ItemSortDir) = (m_sort.SortTypeIndex, m_sort.IsLow);
        }

        ItemLIstUpdate();
    }

    protected override void OnClickSortReverse()
    {
        m_itemDataList.Reverse();
        Game.ItemSortDir = m_sort.IsLow;
        ItemLIstUpdate();
    }

    protected abstract Action<ItemDataSet> BuildRow(Flow row);

    /// <summary>The question before a purchase.</summary>
    protected abstract ShopQuestion Ask();

    /// <summary>The items have come, or changed.</summary>
    protected void ShowItems()
    {
        MoneyUpdate();
        m_actionFooter.SetShown(true);
        OnClickFilter(Game.ItemFilterType);
        if (m_state != State.Result)
        {
            Choose();
        }
    }

    protected void MoneyUpdate()
    {
        m_korbNum.Text = UIUtility.GetNumberInsertCommma(Game.m_myStatus.m_miniKorb.total);
        m_kxNum.Text = UIUtility.GetNumberInsertCommma(Game.m_myStatus.m_miniKxPoint.total);
    }

    private void ItemLIstUpdate()
    {
        m_grid.Show(m_itemDataList.ToArray());
        m_grid.ScrollTo(0);
        BeginAtFirstRow(m_grid);
        ShowInfo(null);
    }

    private void Choose()
    {
        m_state = State.Select;
        Hold(false);
    }

    private void TapBuyButton()
    {
        if (Focus)
        {
            Sounds.PlaySE(PlaySE_ID.Select);
            Hold(true);
            m_state = State.BuyInfoConfirm;
            Run(Buy());
        }
    }

    private IEnumerator Buy()
    {
        ShopQuestion question = Ask();
        yield return AwaitAnswer(question);
        if (question.Answer == false)
        {
            Choose();
            yield break;
        }

        m_state = State.BuyInfo;
        Find = null;
        SetBusy(true);
        if (!_buy!())
        {
            NetworkResult(FindsLayer.NET_RESULT_NG);
        }
    }

    /// <param name="closes">Without items there is nothing to look at. After a purchase, also a failed one, the player can go on.</param>
    private IEnumerator TellResult(string text, bool closes, bool isDone = false)
    {
        yield return Tell(text, Texts.MES_INDEX_COMMON_CLOSE_STR, isDone);
        if (closes)
        {
            _close!();
        }
        else
        {
            Choose();
        }
    }

    private void SetBusy(bool busy)
    {
        m_communicateDialog?.Close();
        m_communicateDialog = busy ? Dialog_Wait.CreateWindow(m_popupRoot) : null;
        m_communicateDialog?.SetLoopText(Texts.MES_INDEX_SP_03114);
    }
}
