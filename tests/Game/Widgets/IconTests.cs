/*
 * Sets icons, item rows and a stamina effect to chosen values and checks the resulting pictures,
 * visibility and text. Several tests give one view a second value, because state left from the
 * first is what they look for. Place lays icons out in columns on the current scene so that many
 * can be seen together.
 */
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Widgets;

public sealed class IconTests : IDisposable
{
    private readonly PlayerHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_face_is_cut_out_around_its_place_and_an_unknown_one_changes_nothing()
    {
        var icon = new SkinIcon();
        icon.SetSkin(6003, SkinData.EMOTION_NORMAL);
        var (texture, trimming) = (icon.GetTexture()!, TrimmingData.Get("200108")!);
        var window = icon.content.Get<RawImageGraphic>()!.Window;
        Assert.Equal(trimming.iconCenter.X - (trimming.iconSize / 2f), window.X * texture.Width, 0.01);
        // The window is in fractions of the texture with y running upwards, while the trimming
        // data counts pixels from the top. The upper edge is therefore 1 - Max.Y: with a height of
        // 1000 and a Max.Y of 0.9 it lies at pixel 100.
        Assert.Equal(trimming.iconCenter.Y - (trimming.iconSize / 2f), (1 - window.Max.Y) * texture.Height, 0.01);

        icon.SetSkin(1, SkinData.EMOTION_NORMAL);
        icon.SetMonster(-1);
        // Same compares references, so neither unknown id may even reload the picture.
        Assert.Same(texture, icon.GetTexture());
    }

    [Fact]
    public void Ranks_and_streaks_have_a_picture_for_any_number_and_forget_the_last_one()
    {
        int[] streaks = [1, 10, 11, 50, 51, 999];
        foreach (var (index, wins) in streaks.Index())
        {
            // The streak starts at 35 so that a panel is already chosen before the real value
            // arrives. Ranks run from -1 to 14 in steps of three, which includes a value below
            // zero.
            var (streak, rank) = (new StreakIcon { streak = 35 }, new RankIcon { rank = (index * 3) - 1, rankClass = index });
            streak.streak = wins;
            Place(streak, index, 400);
            Place(rank, index, 150);
            Place(new RankMiniIcon { point = index * 1500 }, index, 0);
            // Exactly one of the six panels may be visible; a panel left over from 35 would make
            // two.
            Assert.Single(Enumerable.Range(1, 6), panel => streak.Need<View>($"Streak{panel:00}").IsVisible());
        }

        Place(new ItemIcon(new Item(ItemIds.ID_GOLD, 500)), 1, -250);
        Place(new SleeveIcon(new Item(7002, 1)), 4, -250);
        _host.Advance(0.1f);
        _host.Moment("icons");
        Assert.True(_host.Sees("500コ"));
        Assert.False(new StreakIcon { streak = 0 }.IsVisible());
    }

    [Fact]
    public void A_reward_list_shows_every_item_of_the_catalogue_and_rows_forget_their_last_kind()
    {
        // One row serves the whole catalogue, so anything an item leaves behind shows up in the
        // next.
        var row = new MiniItemViewBase();
        foreach (var item in Enumerable.Range(0, ItemData.Count()).Select(static i => new Item(ItemData.GetAt(i).id, 1)))
        {
            row.SetData(item);
            var (picture, face) = (row.Need<View>("Img_Icon"), row.Need<CardIcon>("Img_Face"));
            // Unequal visibility means that exactly one of picture and face is shown. The next
            // check demands that the shown one has an image, and names the item on failure.
            Assert.NotEqual(picture.IsVisible(), face.IsVisible());
            Assert.True(face.IsVisible() ? face.GetTexture() is not null : picture.content.Get<ImageGraphic>()!.Sprite is not null, item.GetName());
        }

        row.Destroy();
        DialogController.CreateDialog<BonusItemBoard>().Show([new(1, 50), new(200210, 1), new(300101, 2), new(6005, 1)]);
        _host.Settle();
        _host.Moment("bonus-items");
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void A_refill_of_stamina_is_celebrated_and_then_lets_taps_through_again()
    {
        HealStaminaEffect.Play();
        _host.Advance(0.9f);
        _host.Moment("stamina-effect");
        // The effect runs before the result dialog, so OK can be tapped only after this text has
        // appeared.
        _host.WaitFor("スタミナ：");
        _host.Settle();
        _host.Moment("stamina-result");
        _host.Tap("OK");
        _host.Advance(1);
        Assert.False(DialogController.IsShow());
    }

    private static void Place(View view, int column, float y)
    {
        SceneBase.GetCurrent()!.AddView(view);
        // Centres six columns around zero: column 0 lands at -412.5 and column 5 at 412.5.
        view.SetPosition((column - 2.5f) * 165, y);
    }
}
