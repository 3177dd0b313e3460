using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Views;

/// <summary>The drawer of chat stamps: those used lately, and the owned ones by tab.</summary>
public sealed class StampMenu : SlideMenu
{
    public const int TAB_HISTORY = 0;

    private readonly ToggleButtonGroup tab;
    private readonly StampListView listView;
    private readonly View _emptyNote;
    private bool _isWanted;

    public StampMenu(SceneObject obj) : base(obj)
    {
        tab = Need<ToggleButtonGroup>("Tab");
        listView = Need<StampListView>("Scroll View");
        _emptyNote = Need<View>("TxtEmpty");

        // A drawer starts out tied to the left side.
        Need<View>("Menu").SetAnchor(0.5f, 0.5f, 0, 0);
        SetGravity(GRAVITY_BOTTOM);
        SetEnableGesture(GESTURE_CLOSE);
        tab.SetOnCheckedChangeListener((_, position) => ChangeTab(position));
        Need<ButtonView>("BtnNegative").SetOnClickListener(_ => Close());
    }

    public override void Open()
    {
        _isWanted = true;
        UserStampData.Load(() =>
        {
            // What comes in a battle may have closed the drawer while the stamps were on their way.
            if (!_isWanted)
            {
                return;
            }

            // A tap on the open drawer opens it again, and its list has to stay where it was.
            if (IsClose())
            {
                ChangeTab(tab.GetCheckButtonIdx());
            }

            base.Open();
        });
    }

    public override void Close()
    {
        _isWanted = false;
        base.Close();
    }

    public void ChangeTab(int idx)
    {
        var stamps = idx == TAB_HISTORY
            ? Enumerable.Reverse(UserStampData.GetHistory()).Select(UserStampData.Get).OfType<UserStampData>()
            : UserStampData.All.Where(stamp => stamp.GetTabIdx() == idx);
        listView.SetList([.. stamps]);
        listView.SetScrollPosition(0, false);
        _emptyNote.SetVisible(listView.ItemCount() == 0);
    }

    public UserStampData GetItem(int position) => listView.GetItem(position);

    /// <summary>A tapped stamp goes into the history and to the listener, and the drawer closes.</summary>
    public void SetOnItemClickListener(ViewGroup.OnItemClick? listener) => listView.SetOnItemClickListener((parent, view, position) =>
    {
        UserStampData.AddHistory(GetItem(position).GetId());
        listener?.Invoke(parent, view, position);
        Close();
    });

    public sealed class StampListView : GridListView<UserStampData>
    {
        public StampListView(SceneObject obj) : base(obj) => SetColumnNum(2);

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var item = convertView as ListItem ?? new ListItem();
            item.SetData(GetItem(position));
            return item;
        }

        public sealed class ListItem : ImageView
        {
            private readonly View _mount;
            private View? stamp;

            public ListItem() : base("battle/ui/GameOption/UI_Stp_00002000_StampPanel") => _mount = Need<View>("mtp_Stamp");

            public void SetData(UserStampData data)
            {
                stamp?.Destroy();
                stamp = new View("stamps/" + data.GetImgPath());
                _mount.AddView(stamp);
            }

            /// <summary>Plays the stamp over and over.</summary>
            public void PlayThumbnail() => stamp?.Play("on_1P", _ => PlayThumbnail());
        }
    }
}
