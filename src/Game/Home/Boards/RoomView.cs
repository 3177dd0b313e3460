/*
 * Shows one room with a button whose label depends on the number of players. The setters store the
 * id and the number, and the button hands both to the entry listener.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>A room that can be entered: to fight while one player waits in it, else to watch.</summary>
[Vocabulary]
public sealed class RoomView : View
{
    private readonly TextView txtTitle;
    private readonly ButtonView btnEntry;
    private string roomId = "";
    private int userNum;

    public RoomView() : base("home_common/RoomView") => (txtTitle, btnEntry) = (Need<TextView>("Title"), Need<ButtonView>("BtnEntry"));

    public delegate void onClick(string roomId, int userNum);

    public void SetRoomId(string id) => roomId = id;

    public void SetTitle(string title) => txtTitle.SetText(title);

    public void SetUserNum(int num)
    {
        userNum = num;
        // Only exactly one player offers a fight; 0, 2 or more offer watching.
        btnEntry.SetText(num == 1 ? "バトル" : "観戦");
        btnEntry.SetEnabled(true);
    }

    /// <summary>
    /// Id and number are read at the tap, so values set after the listener still count.
    /// </summary>
    public void SetOnEntryClickListener(onClick listener) => btnEntry.SetOnClickListener(_ => listener(roomId, userNum));
}
