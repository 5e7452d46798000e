/*
 * Lets the player claim the reward for a complete set and shows how the claim went. CreateWindow
 * opens the template and Init starts in kList, where the rewards are listed. A click on the reward
 * button moves to kReceive, which sends the request and starts the wait; the answer or the end of
 * the wait arrives in SetCollectionCompleteRewardResult, which goes on to kResult or back to
 * kList. SwitchActiveView is the one place where the state changes, and it sets visibility, texts
 * and keyboard focus to match.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CCollectionWindow;

namespace yxMobile;

/// <summary>The reward for a whole set. Whoever has all pictures takes it here, once.</summary>
public sealed class CollectionRewardWindow : WindowView
{
    public const string Path = "Collection/CollectionRewardWindow";

    /// <summary>
    /// Lines is the number of reward rows built in the constructor; rewards beyond the third have
    /// no row to appear in.
    /// </summary>
    private const int Width = 520, Lines = 3, HeightForOne = 320;

    private readonly Flow m_view, m_loadingIndicator;
    private readonly Label m_titleLabel, m_messageLabel, m_warningMessageLabel;
    private readonly Label[] m_rewardItemViews = new Label[Lines];
    private readonly Button m_rewardButton;

    /// <summary>Has the keys while the reward cannot be taken.</summary>
    private readonly Button m_dummyKeyNavigation;

    private readonly AnswerWait _answer = new();
    /// <summary>
    /// The same object that the collection window holds, not a copy, so a change of its reward flag
    /// there is seen here too.
    /// </summary>
    private CollectionDataSet m_collectionDataSet = new();
    private bool m_isComplete;
    private Action? m_onClickCloseButton;

    private CollectionRewardWindow(Node root) : base(root.Dialog("glyph_gift", ButtonKind.Reward, Width))
    {
        m_titleLabel = Window.Header.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        m_messageLabel = Window.Body.Paragraph("Message");
        m_view = Window.Body.Column("Rewards", Sizes.Small);
        for (int i = 0; i < Lines; i++)
        {
            Flow line = m_view.Row($"Reward{i}", Sizes.Small).On(Ground.Well);
            line.Icon("Icon", "sign_gift", Sizes.SmallButton);
            m_rewardItemViews[i] = line.Text("Name").Grow();
        }
        m_loadingIndicator = Window.Body.Row("Loading").Holding(Pivot.Centre).Aligned(Pivot.Centre);
        m_loadingIndicator.Put(m_loadingIndicator.Node.Waiting());
        m_warningMessageLabel = Window.Body.Paragraph("Note", Texts.COLLECTION_ONCE, TextStyle.Small, Tone.Second);
        m_dummyKeyNavigation = Window.Footer.Button("Close", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
        m_dummyKeyNavigation.OnClick.Add(OnClickCloseButton);
        m_rewardButton = Window.Footer.Button("Receive", Texts.MES_INDEX_ACHIEVEMENT_BUTTON_REWARD, ButtonKind.Yes);
        m_rewardButton.OnClick.Add(OnClickRewardButton);
    }

    public enum State
    {
        kList, kReceive, kResult
    }

    public State m_state { get; private set; }

    /// <param name="isComplete">The player has every picture of the set.</param>
    /// <returns>Null when there is no interface.</returns>
    public static CollectionRewardWindow? CreateWindow(Node parent, CollectionDataSet collection, bool isComplete)
    {
        CollectionRewardWindow? window = ZQUITools.OpenPrefab(parent, Template.Find(Path), once: true,
            addDepth: Sizes.WindowDepth)?.Get<CollectionRewardWindow>();
        window?.Init(collection, isComplete);
        return window;
    }

    public void Init(CollectionDataSet collection, bool isComplete)
    {
        (m_collectionDataSet, m_isComplete) = (collection, isComplete);
        // A single reward gets a fixed height of 320, which holds until the first answer sets it
        // to 0.
        if (collection.completeRewardList.Count == 1)
        {
            Node.Child("Window")!.Get<Flow>()!.High(HeightForOne);
        }
        SwitchActiveView(State.kList);
    }

    public void SwitchActiveView(State state)
    {
        m_state = state;
        m_view.SetShown(state != State.kReceive);
        m_messageLabel.SetShown(state != State.kReceive);
        m_loadingIndicator.SetShown(state == State.kReceive);
        // The button is there in kList alone. In the other states the close button is left to take
        // the keys.
        m_rewardButton.SetShown(state == State.kList);
        m_warningMessageLabel.SetShown(state == State.kResult);
        switch (state)
        {
            case State.kList:
                (m_titleLabel.Text, m_messageLabel.Text) = (Texts.MES_INDEX_COLLECTION_COMPLETE_REWARD, Texts.MES_INDEX_ACHIEVEMENT_WARNING_MSG);
                ShowRewards(Texts.MES_INDEX_COMMON_COUNT_SUFFIX);
                // Sets label and enabled state before the focus is chosen at the end of this
                // method, which depends on both.
                ShowButton();
                break;
            case State.kReceive:
                Requests.clientCollectionCompleteRewardReceive(m_collectionDataSet.collectionId);
                // When no answer comes in time, the wait reports a refusal, so the window returns
                // to the list instead of staying on the loading sign.
                _answer.Begin(late: () => SetCollectionCompleteRewardResult(result: false));
                break;
            case State.kResult:
                (m_titleLabel.Text, m_messageLabel.Text) = (Texts.MES_INDEX_ACHIEVEMENT_REWARD_TITLE, Texts.MES_INDEX_ACHIEVEMENT_REWARD_HELP);
                ShowRewards(Texts.MES_INDEX_ACHIEVEMENT_REWARD_SUFFIX);
                break;
        }
        // Must come after the switch and the SetShown calls, since it reads whether the reward
        // button is active and enabled. While the reward cannot be taken, the close button gets
        // the keys, so they are never left on a hidden or disabled button.
        ZQUIKeyNavigation.SetFocus((m_rewardButton.Node.Active && m_rewardButton.IsEnabled ? m_rewardButton : m_dummyKeyNavigation).Node);
    }

    public void OnClickRewardButton()
    {
        // The state is checked as well as the flag: the first click leaves kList, so a second one
        // before the answer sends no second request.
        if (m_state == State.kList && m_collectionDataSet is { completeRewardList.Count: > 0, isCanReceiveCompleteReward: true })
        {
            SwitchActiveView(State.kReceive);
        }
    }

    public void OnClickCloseButton() => m_onClickCloseButton?.Invoke();

    public void SetOnClickCloseButton(Action callback) => m_onClickCloseButton = callback;

    /// <summary>After a refusal the reward can be asked for again.</summary>
    public void SetCollectionCompleteRewardResult(bool result)
    {
        // Ends the wait first, so that its late callback does not follow an answer that has come.
        // What End returns is not looked at, so an answer after the wait ran out still changes the
        // view.
        _answer.End();
        Node.Child("Window")!.Get<Flow>()!.High(0); // what is said now needs room beside a single reward too
        SwitchActiveView(result ? State.kResult : State.kList);
        if (!result)
        {
            // Has to follow SwitchActiveView, because kList writes its usual message into the same
            // label.
            m_messageLabel.Text = Texts.MES_INDEX_ACHIEVEMENT_REWARD_ERR;
        }
    }

    public override bool CheckFocus() => true;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new CollectionRewardWindow(root)));

    /// <summary>
    /// Stops the wait, whose callback would otherwise reach into a window that is gone.
    /// </summary>
    protected override void Destroyed() => _answer.End();

    /// <param name="suffix">Stands behind each number.</param>
    private void ShowRewards(string suffix)
    {
        for (int i = 0; i < Lines; i++)
        {
            bool has = i < m_collectionDataSet.completeRewardList.Count;
            m_rewardItemViews[i].Node.Parent!.Active = has;
            if (has)
            {
                (string name, int count) = m_collectionDataSet.completeRewardList[i];
                m_rewardItemViews[i].Text = $"{name}\n{count}{suffix}";
            }
        }
    }

    private void ShowButton()
    {
        // Taken means complete with nothing left to receive. A complete set with the flag set has
        // the button enabled; a complete one without it has the button disabled and labelled as
        // received; an incomplete set keeps the ordinary label but is disabled whatever the flag
        // says.
        bool isTaken = m_isComplete && !m_collectionDataSet.isCanReceiveCompleteReward;
        m_rewardButton.SetText(isTaken ? Texts.MES_INDEX_COLLECTION_COMPLETE_REWARD_RECEIVED : Texts.MES_INDEX_ACHIEVEMENT_BUTTON_REWARD);
        m_rewardButton.IsEnabled = m_isComplete && !isTaken;
    }
}
