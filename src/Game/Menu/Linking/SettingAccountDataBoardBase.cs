using Quorvel.Engine.Platform;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>A board of the linking chains that says whose data it is about.</summary>
public abstract class SettingAccountDataBoardBase(string path) : SettingAccountBoardBase(path)
{
    public override void Show(Social.Platform type, SocialAccount? found) => UserData.Load(() =>
    {
        ReplaceText("TxtMessage_TargetVlue", $"{UserData.GetUid()}", UserData.GetName(), RankData.GetData(UserData.GetRankPoint()).GetRankString());
        base.Show(type, found);
    });
}
