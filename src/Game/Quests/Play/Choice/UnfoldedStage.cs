using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

/// <summary>The group that is open: its banner takes the place of the tapped one, rises to the top and lets its quests down.</summary>
internal sealed class UnfoldedStage : View
{
    private const float RiseSeconds = 0.2f;
    private const float FoldSeconds = 0.6f;
    private const float ReturnSeconds = 0.3f;
    private const float LooksOpen = 0.95f;

    private readonly QuestStageListRow _banner;
    private readonly QuestAreaListView panel;
    private readonly Vector2 _top;
    private readonly Vector2 _panelTop;
    private bool _isOpen;
    private Vector2 _placeInList;
    private Action? callbackOpen;
    private Action? callbackOpened;
    private Action? callbackHide;

    public UnfoldedStage(SceneObject obj) : base(obj)
    {
        _banner = Need<QuestStageListRow>("Banner");
        _banner.SetOnClickListener(_ => HideList());
        _top = _banner.GetPosition();
        panel = Need<QuestAreaListView>("Quests");
        _panelTop = panel.GetPosition();
        SetVisible(false);
    }

    public void SetOnItemClickListener(Action<Quest> listener) => panel.SetOnItemClickListener((_, _, position) =>
    {
        // While the list unrolls, its quests pass under the pointer.
        if (panel.GetScale().Y > LooksOpen)
        {
            listener(panel.GetItem(position));
        }
    });

    /// <summary>Hears that the group begins to open.</summary>
    public void SetOnShowChildClickListener(Action? callback) => callbackOpen = callback;

    /// <summary>Hears that all its quests are there.</summary>
    [Vocabulary]
    public void SetOnShowedChildListener(Action? callback) => callbackOpened = callback;

    /// <summary>Hears that the other groups may show again.</summary>
    public void SetOnHideChildClickListener(Action? callback) => callbackHide = callback;

    /// <param name="from">The row in the list of groups.</param>
    /// <param name="showDetail">True where the banner shows the boss; else each quest shows its own.</param>
    public void ShowList(View? from, QuestGroup group, bool ticket, bool showDetail)
    {
        Reset();
        SetVisible(true);
        _banner.SetData(group, ticket, showDetail);
        _banner.SetGlobalPosition((from ?? _banner).GetGlobalPosition());
        _placeInList = _banner.GetPosition();
        // From here on quests lie where the group was tapped.
        Tweens.MoveAnchored(_banner, _top, RiseSeconds).Then(PointerDispatcher.NoteChange);
        panel.SetShowIcon(!showDetail);
        panel.SetQuestList(group.GetQuestList(ticket), ticket);
        callbackOpen?.Invoke();
        Stretch(1).Then(() =>
        {
            _isOpen = true;
            callbackOpened?.Invoke();
        });
    }

    /// <summary>Folds at once and without a sound.</summary>
    public void Hide()
    {
        Reset();
        SetVisible(false);
        callbackHide?.Invoke();
    }

    /// <summary>Rolls the quests up. Half-way through, the banner lies where its row is again, among the other groups.</summary>
    public void HideList()
    {
        if (_isOpen)
        {
            _isOpen = false;
            Tweens.MoveAnchored(_banner, _placeInList, ReturnSeconds).Ease(Easing.InQuint).Then(() => callbackHide?.Invoke());
            Tweens.MoveAnchored(panel, _panelTop + _placeInList - _top, ReturnSeconds).Ease(Easing.InQuint);
            Stretch(0).Then(() => SetVisible(false));
        }
    }

    private Tween Stretch(float to)
    {
        Sound.PlaySe(SeData.Get(SeData.ID.LIST_OPEN));
        return Tweens.Scale(panel, new(1, to, 1), FoldSeconds).Ease(Easing.InOutQuint);
    }

    private void Reset()
    {
        _isOpen = false;
        Tweens.Cancel(panel);
        Tweens.Cancel(_banner);
        _banner.SetPosition(_top);
        panel.SetPosition(_panelTop);
        panel.SetScale(1, 0, 1);
    }

    private sealed class QuestAreaListView(SceneObject obj) : ListView<Quest>(obj)
    {
        private bool modeTicket;
        private bool showIcon;

        /// <summary>Says whether the quests show the faces of their bosses.</summary>
        public void SetShowIcon(bool sw) => showIcon = sw;

        public void SetQuestList(List<Quest> list, bool ticket)
        {
            modeTicket = ticket;
            SetList(list);
            SetScrollPosition(0, false);
        }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var row = convertView as QuestAreaListRow ?? (showIcon ? new QuestAreaWithIconListRow() : new QuestAreaListRow());
            row.SetData(GetItem(position), modeTicket);
            return row;
        }
    }
}
