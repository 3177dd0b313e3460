/*
 * Shows two lists of owned titles, one for each half, and keeps the chosen pair in titleIDs until
 * the scene is finished. onResume loads the items, then Offer fills each list and Choose marks the
 * current half. A tap goes through Choose as well, so pair, preview and mark change together. Only
 * Finish sends the pair to the server.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Puts the player's title together from a first and a last half. Going back stores it; a footer tab does not.</summary>
public sealed class SceneTitleSelect : HomeSceneBase
{
    private TitleListView[] _lists = [];
    /// <summary>
    /// Null until the items have loaded for the first time; afterwards it holds the first half at
    /// index 0 and the last half at index 1.
    /// </summary>
    private int[]? titleIDs;

    /// <summary>
    /// Without a loaded pair there is nothing to store, so the scene just closes. Otherwise a copy
    /// of the pair is sent, and base.Finish runs as the callback of SetTitles.
    /// </summary>
    public override void Finish()
    {
        if (titleIDs is null)
        {
            base.Finish();
        }
        else
        {
            UserData.SetTitles([.. titleIDs], base.Finish);
        }
    }

    protected override void onCreate()
    {
        base.onCreate();
        _lists = [Need<TitleListView>("FirstList"), Need<TitleListView>("LastList")];
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/Mission", null, 0));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("称号設定");
        SetCurrentTabButton(HomeUI.TAB_MENU);
        // Loaded on each resume, since the visit to the missions that BtnLead offers may have
        // earned new titles.
        UserItemData.Load(() =>
        {
            Need<View>("Empty").SetVisible(UserItemData.GetTitles().Count == 0);
            // A pair that is being put together outlasts a look at another screen.
            titleIDs ??= [.. UserData.GetTitles()];
            Offer(0);
            Offer(1);
        });
    }

    private void Offer(int half)
    {
        // Halves count from 0 but positions in the master data from 1: half 0 takes titles with
        // position 1, half 1 those with position 2.
        var owned = UserItemData.GetTitles().Select(static item => TitleData.Get(item.GetId())).Where(title => title.position == half + 1).ToList();
        owned.Sort(TitleData.SortIDAsc);
        var list = _lists[half];
        list.SetOnItemClickListener((_, _, position) => Choose(half, list.GetItem(position).id));
        list.SetList(owned);
        // Comes after SetList, so that the mark is set against the new rows. titleIDs must be
        // filled by now.
        Choose(half, titleIDs![half]);
    }

    /// <summary>
    /// Writes the name into the preview, whose number also counts from 1: half 0 goes to
    /// "Form_2ndName_01".
    /// </summary>
    private void Choose(int half, int id)
    {
        titleIDs![half] = id;
        Need<View>($"Form_2ndName_{half + 1:D2}").Write("Text_2nd", TitleData.Get(id).name);
        _lists[half].Mark(id);
    }

    private sealed class TitleListView(SceneObject obj) : ListView<TitleData>(obj)
    {
        /// <summary>
        /// Remembered for rows that are built or reused after Mark has run; GetView reads it.
        /// </summary>
        private int _chosen;

        public void Mark(int id)
        {
            _chosen = id;
            for (var position = 0; position < ItemCount(); position++)
            {
                // A position may have no view at the moment; it is skipped here and gets its mark
                // from GetView later.
                GetView(position)?.Need<View>("Chosen").SetVisible(GetItem(position).id == id);
            }
        }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var row = convertView ?? new ButtonView("profile/ui/UI_Prof_00005300_2ndName_Base");
            row.Write("Text", GetItem(position).name);
            row.Need<View>("Chosen").SetVisible(GetItem(position).id == _chosen);
            return row;
        }
    }
}
