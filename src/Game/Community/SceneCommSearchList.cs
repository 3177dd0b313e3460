/*
 * Reads an id from the intent on creation, searches for that player and fills a single row. An id
 * that does not parse starts no search.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>Shows the player whose id a link gives.</summary>
public sealed class SceneCommSearchList : HomeSceneBase
{
    protected override void onCreate()
    {
        base.onCreate();
        if (Util.ParseDigits(GetIntent().Get("id", "")) is { } id)
        {
            FriendListCore.Search(id, found =>
            {
                var row = Need<FriendListRow>("Found");
                row.SetData(found);
                // The row is shown only after it has its data, which comes with the answer to the
                // search.
                row.SetVisible(true);
            });
        }
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("フレンド検索");
    }
}
