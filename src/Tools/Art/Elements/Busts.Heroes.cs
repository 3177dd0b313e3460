using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

// The heroes and the hares of the title have slight bodies with arms. What they do with one hand stays beside the face, where portraits and pieces show it too.
internal static partial class Busts
{
    private const string Crease = "#B8685A";

    /// <summary>A boy in a jacket and a flying scarf: one hand shows his cards, the other rests on the hip.</summary>
    public static Shape Aoi() =>
        Half("M0 96H60C112 140 140 280 160 430L0 430", Dark, 2.6) +
        Cell("M30 92C76 104 104 58 168 66L150 86L176 104C124 96 96 132 36 116Z", Third) + Vein("M60 106C96 104 116 78 150 86", 1.6) +
        Half("M0 270H62C74 320 80 380 80 430H12L0 350", Horn) + Half("M0 84C28 84 54 94 66 108C72 160 64 220 62 276L0 280", Face) +
        Each([176, 206, 236], y => Disc(0, y, 5, Metal, true, 1.4)) +
        Half("M0 262C22 262 46 260 64 256L66 282C46 287 22 289 0 289", Third) + Disc(0, 275, 21, Metal) + GemOf(Drawing.Suit.Spade, 0, 275, 28) +
        Mirror(lit => Cell("M26 90C48 92 66 100 76 114C80 170 70 220 70 262C84 300 98 340 104 384C84 386 64 380 48 368C36 290 26 190 26 90Z", Main, lit) +
            Cell("M26 96L58 112L48 136L56 146L33 204Z", Second, lit, 2) + Vein("M54 352C68 362 84 367 99 367", 4, 1)) +
        Arms(
            Raise(At(Fist(), 80, 258, -126, 0.86) + Cell("M62 104C92 104 128 156 146 196C150 214 122 246 102 262L76 232L102 200C88 184 74 168 66 152Z", Main, false) +
                Cell("M72 232L86 218L116 250L102 264Z", Second, false, 2.2)) +
            Raise(Cell("M-62 104C-82 104 -96 128 -104 150L-106 128L-148 126C-154 160 -150 200 -130 216C-108 226 -80 188 -66 160Z", Main) + Vein("M-104 150L-108 178", 2)) +
            Raise(At(Held.Cards(), -126, 62, -10, 0.62)) + Raise(At(Fist(), -126, 98, -4) + Cell("M-152 114Q-126 122 -101 114L-103 138Q-126 146 -151 138Z", Second, true, 2.2))) +
        Raise(Cell("M-6 116L24 112C34 134 38 160 36 184L20 174L6 186C8 160 4 136 -6 116Z", Third, true, 2.2) + Cell("M-44 72C-28 92 28 92 44 72C58 80 60 98 52 108C30 134 -30 134 -52 108C-60 98 -58 80 -44 72Z", Third)) +
        Vein("M-46 92C-24 112 24 112 46 92", 1.6);

    /// <summary>A girl in a kimono and a pleated skirt: she waves, and holds her cards to her heart.</summary>
    public static Shape Akane() =>
        Mirror(lit => Cell("M40 240C62 204 100 196 120 208L108 238L122 266C100 282 62 276 40 252Z", Third, lit) + Vein("M52 240L96 226M52 250L98 256", 1.8)) +
        Half("M0 256H54C84 300 108 370 120 430L0 430", Dark) + Both(Vein("M16 270L28 430M34 270L62 430M48 270L94 430", 1.8)) +
        Half("M0 92L22 80C42 88 58 94 66 108C70 150 60 200 54 240L0 244", Main) +
        Cell("M-28 80L-16 78C-8 104 12 128 30 150L16 166C-8 140 -26 110 -28 80Z", Face, true, 2) + Cell("M30 80L17 78C8 110 -18 148 -46 184L-30 200C2 160 28 116 30 80Z", Face, true, 2) +
        Half("M0 214C20 214 40 212 58 208L58 262C40 267 20 269 0 269", Third) + Half("M0 235C20 235 40 233 58 229V241C40 245 20 247 0 247", Main, 1.8) + GemOf(Drawing.Suit.Heart, 0, 242, 34) +
        Arms(
            Raise(Cell("M112 140L120 84L144 88L142 146Z", Skin, true, 0) + At(OpenHand(), 131, 92, 12, 0.94)) +
            Raise(Cell("M58 102C78 104 94 122 104 140C118 128 142 126 158 136C170 190 166 262 148 306C128 318 100 308 90 290C84 240 68 190 60 160Z", Main, false) +
                Cell("M104 140C118 128 142 126 158 136L161 154C144 144 122 146 108 158Z", Face, true, 2) + SleeveBlossoms(128, 262)) +
            Raise(Cell("M-58 102C-90 104 -112 160 -122 204C-128 250 -122 300 -110 330C-90 340 -62 332 -52 314C-48 270 -46 220 -50 176L-66 172Z", Main) + SleeveBlossoms(-88, 288) +
                Cell("M-68 170L-50 172C-44 200 -44 230 -48 254L-64 250C-60 224 -62 196 -68 170Z", Second, true, 2) + Vein("M-68 170C-76 160 -78 150 -76 140", 2)) +
            Raise(At(Held.Cards(), -20, 174, 14, 0.48)) + Raise(At(Fist(), -28, 192, 70, 0.82)));

    /// <summary>Both arms thrown up in triumph, for whoever wins.</summary>
    /// <param name="isHolding">Leaves the fist on the right to a thing that is held up there.</param>
    internal static Shape RaisedArms(bool isHolding) => Mirror(left => Raise(
        (isHolding && !left ? Nothing : At(Fist(), 176, -28, 10, 1.16)) +
        Cell("M70 112C104 104 134 62 148 10L200 20C198 84 176 152 134 198C108 216 78 196 70 160Z", Main, left) +
        Cell("M145 12L152 -14L208 -4L203 23Z", Second, left, 2.2) + Vein("M112 128C132 112 148 88 156 60", 2)));

    /// <summary>A hero's own gesture. In defeat the arms hang; in victory they go up, which is drawn over the whole figure.</summary>
    private static Shape Arms(Shape gesture) => ByMood(mood => mood switch
    {
        Mood.Joyful => Nothing,
        Mood.Sad => Mirror(left => Raise(
            At(Fist(), 118, 318, 176) + Cell("M60 104C96 108 122 150 134 204C142 240 142 268 138 292L98 294C98 250 88 206 66 168Z", Main, left) +
            Cell("M96 282L140 280L141 302L96 304Z", Second, left, 2.2))),
        _ => gesture,
    });

    private static Shape SleeveBlossoms(double x, double y) => At(Blossom(Face), x, y, 10, 0.46) + At(Blossom(Second), x - 10, y - 48, 40, 0.3);

    /// <summary>A closed hand around the origin, the wrist below.</summary>
    private static Shape Fist() =>
        Cell("M-15 24C-24 14 -27 0 -25 -12C-23 -24 -8 -26 6 -25C20 -25 26 -16 25 -2C25 10 22 18 15 24Z", Skin, true, 0) +
        Stroke("M-24 -9H-6M-24 2H-5M-20 12H-5M10 -22C2 -16 0 -8 6 0C9 4 10 8 9 12", Crease, 2);

    /// <summary>A waving hand, the wrist at the origin.</summary>
    private static Shape OpenHand() =>
        Cell("M-13 2C-18 -8 -26 -16 -35 -28C-41 -37 -32 -43 -26 -37L-18 -29L-25 -60C-27 -70 -15 -73 -13 -63L-8 -44L-7 -71C-7 -81 6 -81 6 -71V-44L13 -65C16 -74 27 -70 25 -61L18 -38L28 -50C34 -57 42 -51 37 -43C29 -30 26 -12 13 2Z", Skin, true, 0) +
        Stroke("M-14 -26C-6 -22 -3 -16 -3 -9", Crease, 1.8, 0.7);

    /// <summary>A plump little body in a festival coat, with one paw raised and a card in the other.</summary>
    public static Shape Reveller() =>
        Mirror(lit => Cell("M14 236C8 270 22 286 50 286C84 286 84 256 62 236Z", Skin, lit)) +
        Half("M0 56C50 56 78 120 84 200C86 240 50 258 0 258", Skin) +
        Mirror(lit => Cell("M18 60C60 60 86 130 92 222C70 236 44 238 24 234C28 170 24 110 18 60Z", Main, lit) + Cell("M14 62L30 62C38 120 40 180 38 236L22 234C24 170 20 110 14 62Z", Face, lit, 2)) +
        At(Blossom(Face), -64, 206, 0, 0.34) + At(Blossom(Face), 64, 206, 30, 0.34) + Half("M0 166C30 166 60 164 85 158L88 182C60 188 30 190 0 190", Third) + Gem(0, 178, 30) +
        Raise(Disc(106, 62, 21, Skin, true, 0) + Oval(106, 66, 9, 7.5, "#FF9AB4") + Fan(3, -42, 42, _ => Spot(0, -14, 3.8, "#FF9AB4"), 106, 66) +
            Cell("M48 92L84 70C98 84 114 86 126 80C128 122 106 150 72 148Z", Main)) +
        Raise(At(Cell("M-26 -38H26V38H-26Z", Face) + GemOf(Drawing.Suit.Heart, 0, -6, 34), -6, 112, 10)) +
        Raise(Disc(-24, 140, 18, Skin, true, 0) + Cell("M-50 86C-82 100 -94 150 -70 174C-58 176 -44 170 -34 162C-42 150 -42 134 -36 120Z", Main));

    /// <summary>The same with the other paw raised.</summary>
    public static Shape LeftReveller() => Flip(Reveller());
}
