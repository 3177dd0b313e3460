/*
 * Drives the client as a player would to change the name and avatar, then compares what the
 * screens show with UserData. One test goes through the profile board opened from the home screen,
 * the other through the separate name screen. Both type after the name that is already in the box.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

public sealed class ProfileTests
{
    [Fact]
    public void Name_and_avatar_are_changed_on_the_profile_board()
    {
        using var host = PlayerHost.AtHome(Career.Everything, static scope => scope.Player.BestStreak = 7);
        host.Tap("TxtName");
        host.Settle();
        host.Moment("profile");
        Assert.Equal(("0", "2"), (host.Text("Text_ExpNextValue"), host.Text("Text_FriendSheetsValue").Split('/')[0]));
        host.Tap("Btn_Copy_UserID");
        Assert.Equal($"{UserData.GetUid()}", ClipboardCtrl.ClipboardString);

        host.Tap("Btn_Edit_UserName");
        // Eleven characters after the existing two make 13, one over the limit of 12.
        host.Type("一二三四五六七八九十一");
        host.WaitFor("最大12文字までです");
        host.Moment("profile-name-too-long");
        // The name is refused, and the player goes on typing.
        host.Press(Key.Enter);
        // Removing one character leaves exactly 12, which is accepted.
        host.Press(Key.Backspace);
        host.Settle();
        host.Moment("profile-name");
        host.Tap("決定");
        host.Settle();
        // The new name must show both on the board and in the TxtName that opened it.
        Assert.Equal(("ユイ一二三四五六七八九十", "ユイ一二三四五六七八九十"), (host.Text("Text_UserName"), host.Text("TxtName")));

        var before = UserData.GetSkin();
        host.Tap("Img_Icon");
        host.Settle();
        host.Moment("profile-avatars");
        host.Tap("アカネの装い");
        host.Settle();
        Assert.NotEqual(before, UserData.GetSkin());
        // Tapping an avatar applies it and closes the selection without a further button.
        Assert.False(host.Sees("スキン選択"));
    }

    [Fact]
    public void The_name_has_a_screen_of_its_own_too()
    {
        using var host = PlayerHost.At("scene/Setting");
        host.Moment("name-screen");
        host.Tap("TextBox");
        host.Type("ナ");
        host.Tap("BtnOk");
        // The name is read only after the client has left the name screen.
        host.WaitForScreen(PlayerHost.Ground);
        Assert.Equal("ユイナ", UserData.GetName());
    }
}
