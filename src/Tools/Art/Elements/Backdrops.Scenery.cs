/*
 * Writes the motif of a backdrop as SVG fragments, between the ground that the constructor paints
 * and the specks that Draw adds last. Draw runs one motif method per picture, and it appends to
 * the shared body, so later fragments lie on top of earlier ones. Assigning _specks paints
 * nothing; it sets the number that Specks reads afterwards. Random sizes and places come from one
 * seeded generator through Between and Hills, so adding, removing or moving such a call changes
 * every random value after it.
 */
using Quorvel.Tools.Art.Drawing;

namespace Quorvel.Tools.Art.Elements;

internal sealed partial class Backdrops
{
    /// <summary>
    /// Depth 0 gives the plain far colour and 1 gives Night.
    /// </summary>
    private Tint Shadow(double depth) => _far.Mix(Tint.Night, depth);

    /// <summary>Rows of scalloped waves below a low sun.</summary>
    public void Sea()
    {
        Add($"<circle cx='{MiddleX}' cy='{MiddleY - 20}' r='140' fill='{_light}' fill-opacity='.4'/>");
        // Each row hides the lower part of the one before, which leaves the scallops. The last is
        // centred at 300 + 10 * 26 = 560, the bottom edge.
        for (var row = 0; row < 11; row++)
        {
            // Even rows start at -28 and odd rows at 0, half a step apart. Circles of radius 30
            // set 56 apart overlap by 4, so no gap opens between neighbours.
            for (var x = row % 2 * 28 - 28; x < Width + 28; x += 56)
                Add($"<g transform='translate({x} {300 + row * 26})' fill='{Shadow(0.1 + row * 0.06)}' stroke='{_light}' stroke-opacity='.35' stroke-width='2'><circle r='30'/><circle r='21'/><circle r='12'/></g>");
        }
    }

    /// <summary>Petals on the wind.</summary>
    public void Petals()
    {
        _specks = 10;
        Add($"<circle cx='{MiddleX}' cy='{MiddleY - 10}' r='150' fill='{_light}' fill-opacity='.3'/>");
        // The holes are filled from left to right, so each petal takes six random numbers: two for
        // its outline, two for its place, one for its turn and one for its opacity.
        for (var i = 0; i < 60; i++)
            Add($"<path d='{Pen.Petal(Between(14, 34), Between(6, 11), 0.6)}' transform='translate({Between(0, Width)} {Between(0, Height)}) rotate({Between(0, 360)})' fill='{_light}' fill-opacity='{Between(0.25, 0.8)}'/>");
    }

    /// <summary>An aisle of arches.</summary>
    public void Hall()
    {
        // Counts down to paint the wide, dark arches first and the small, pale ones last, which
        // leads the eye into the distance: w is 196 at i = 3 and 70 at i = 0.
        for (var i = 3; i >= 0; i--)
        {
            var (w, top) = (70 + i * 42, 150 - i * 46);
            // Both control points lie at top while the ends lie at top + w, so the crown is a
            // quarter of w below top: 150 + 17.5 = 167.5 for the smallest arch.
            Add($"<path d='M{MiddleX - w} {Height}V{top + w}C{MiddleX - w} {top} {MiddleX + w} {top} {MiddleX + w} {top + w}V{Height}' fill='none' stroke='{Shadow(0.05 + i * 0.16)}' stroke-width='{26 + i * 7}' stroke-opacity='.8'/>");
            // An inset of 13 is half the narrowest stroke, 26, so the sides of the light line
            // follow the inner edge of the smallest arch and stay within the thicker strokes of
            // the others.
            Add($"<path d='M{MiddleX - w + 13} {Height}V{top + w}C{MiddleX - w + 13} {top + 16} {MiddleX + w - 13} {top + 16} {MiddleX + w - 13} {top + w}V{Height}' fill='none' stroke='{_light}' stroke-width='2' stroke-opacity='.45'/>");
        }
    }

    /// <summary>Trunks in the mist.</summary>
    public void Forest()
    {
        // Each layer is thicker, darker and more solid than the one behind it: half-widths 7, 12
        // and 17, opacities 0.35, 0.55 and 0.75.
        for (var layer = 0; layer < 3; layer++)
        {
            // The step is drawn anew after each trunk and is at least 44, so the gaps vary and the
            // loop still ends.
            for (double x = Between(-10, 30); x < Width; x += Between(44, 86))
            {
                var w = 7 + layer * 5;
                Add($"<path d='M{x - w} {Height}L{x - w * 0.5} -10H{x + w * 0.5}L{x + w} {Height}ZM{x} {Between(60, 200)}q{Between(20, 50)} -20 {Between(40, 60)} -60l4 4q-14 50 -60 76Z' fill='{Shadow(0.1 + layer * 0.2)}' fill-opacity='{0.35 + layer * 0.2}'/>");
            }
        }

        // Painted after the trunks so that the bank covers their feet.
        Hills(440, 0.6, 0.9);
    }

    /// <summary>Lightning over dark banks.</summary>
    public void Storm()
    {
        // The bands must come before the bolt, or they would cover it.
        Bands(40, 6, 0.35);
        Add($"<path d='M58 0L74 60L50 96L86 150L70 196L92 250M50 96L20 130L26 170M86 150L120 172M330 0L318 44L346 88L312 140L334 180L306 262M346 88L376 116L370 160M312 140L284 158' fill='none' stroke='{_light}' stroke-width='6' stroke-opacity='.8' stroke-linejoin='round' stroke-linecap='round'/>");
        _specks = 16;
    }

    /// <summary>Banks of cloud with round ends.</summary>
    public void Clouds()
    {
        Add($"<circle cx='{MiddleX}' cy='{MiddleY - 20}' r='146' fill='{_light}' fill-opacity='.45'/>");
        // Depth 0 makes the mix with Night in Bands leave the colours as they are.
        Bands(70, 11, 0);
    }

    /// <summary>
    /// Stacks bars 30 high at steps of 44, which leaves 14 between them; depth darkens them all
    /// alike.
    /// </summary>
    private void Bands(double top, int count, double depth)
    {
        for (var i = 0; i < count; i++)
        {
            var (width, y) = (Between(120, 250), top + i * 44);
            // Bars come in from the two sides by turns, with 40 beyond the edge so that only the
            // inner round end shows. An odd bar 200 wide starts at 240 and ends at 440.
            var x = i % 2 == 0 ? -40 : Width + 40 - width;
            Add($"<rect x='{x}' y='{y}' width='{width}' height='30' rx='15' fill='{_near.Mix(_far, 0.3 + i * 0.05).Mix(Tint.Night, depth)}' stroke='#FFD976' stroke-width='2.4' stroke-opacity='.7' fill-opacity='.85'/>");
        }
    }

    /// <summary>Peaks with snow.</summary>
    public void Peaks()
    {
        Add($"<circle cx='{MiddleX + 70}' cy='90' r='54' fill='{_light}' fill-opacity='.7'/>");
        for (var row = 0; row < 3; row++)
        {
            // Starts at -1 for a peak centred left of the canvas, whose right slope can still
            // reach into the picture.
            for (var i = -1; i < 4; i++)
            {
                var (x, w, h) = (i * 130 + row * 50 + Between(-20, 20), Between(110, 150), Between(150, 250) - row * 26);
                var y = 380 + row * 70;
                // The outer corners of the snow lie on the slopes because 0.3 of w goes with 0.7
                // of h: on a peak with w 100 and h 200, the edge is 60 below the top at 30 to the
                // side. Change both together.
                Add($"<path d='M{x - w} {y}L{x} {y - h}L{x + w} {y}V{Height}H{x - w}Z' fill='{Shadow(0.05 + row * 0.2)}'/><path d='M{x} {y - h}L{x + w * 0.3} {y - h * 0.7}L{x + w * 0.1} {y - h * 0.76}L{x} {y - h * 0.64}L{x - w * 0.12} {y - h * 0.78}L{x - w * 0.3} {y - h * 0.7}Z' fill='{_light}' fill-opacity='.8'/>");
            }
        }
    }

    /// <summary>Star-shaped lattice of a paper screen.</summary>
    public void Lattice()
    {
        _specks = 12;
        // The group gives its stroke to every cell and stays open until the closing tag after the
        // loops; without that tag the specks would fall inside it.
        Add($"<g fill='none' stroke='{_light}' stroke-width='2' stroke-opacity='.4'>");
        for (var row = 0; row < 11; row++)
        {
            // Steps of 60 across and 52 down, with odd rows shifted by 30, put a cell about 60
            // from its neighbours in the next row too, since 30² + 52² is close to 60².
            for (var i = 0; i < 7; i++)
                Add($"<path d='M0 -30L26 -15V15L0 30L-26 15V-15ZM0 -30V30M-26 -15L26 15M26 -15L-26 15M0 -30L-9 -5L-26 15M0 30L9 5L26 -15' transform='translate({i * 60 + row % 2 * 30 + 10} {row * 52})'/>");
        }

        Add("</g>");
    }

    /// <summary>Paper lanterns on strings.</summary>
    public void Lanterns()
    {
        // Strings are 400 long before scaling and must end above the canvas. The tightest is the
        // lantern at y 190 with size 0.56: 190 - 224 = -34. One hung lower needs a larger size or
        // a longer string.
        foreach (var (i, (x, y, size)) in new[] { (140, 30, 0.5), (262, 24, 0.46), (28, 190, 0.56), (374, 176, 0.6), (62, 76, 0.86), (336, 70, 0.9) }.Index())
        {
            Add($"<g transform='translate({x} {y}) scale({size})'><path d='M0 -400V62' stroke='{Shadow(0.4)}' stroke-width='3'/><circle r='58' fill='#FFD976' fill-opacity='.2'/>" +
                $"<path d='M-18 -36H18C46 -22 46 22 18 36H-18C-46 22 -46 -22 -18 -36Z' fill='{(i % 3 == 0 ? "#FFB03C" : "#F0483F")}' stroke='#FFD976' stroke-width='2.4'/>" +
                "<ellipse rx='22' ry='27' fill='#FFE9A0' fill-opacity='.55'/><path d='M-34 -18Q0 -12 34 -18M-39 0Q0 6 39 0M-34 18Q0 24 34 18' fill='none' stroke='#8C1038' stroke-opacity='.4' stroke-width='2'/>" +
                $"<path d='M-19 -44H19V-34H-19ZM-19 34H19V44H-19ZM-4 56H4L7 78H-7Z' fill='{Shadow(0.3)}'/></g>");
        }

        Hills(420, 0.4, 0.8);
    }

    public void Snow()
    {
        // A negative depth moves the far colour away from Night instead of towards it.
        Hills(360, -0.1, 0.5);
        Add($"<path d='M0 440Q120 400 220 430T400 420V{Height}H0Z' fill='{_light}' fill-opacity='.55'/>");
        for (var i = 0; i < 90; i++)
            Add($"<circle cx='{Between(0, Width)}' cy='{Between(0, Height)}' r='{Between(1.5, 6)}' fill='#fff' fill-opacity='{Between(0.3, 0.9)}'/>");
        _specks = 6;
    }

    /// <summary>Great wheels turning in the dark.</summary>
    public void Gears()
    {
        foreach (var (x, y, r) in new[] { (50, 90, 90.0), (350, 60, 70), (370, 260, 110), (30, 330, 100), (210, 30, 56) })
        {
            // The 56 points go once round in steps of π / 28. Two at r and two at 0.86 r make one
            // tooth and its gap, so each wheel has 14 teeth.
            var teeth = string.Join('L', Enumerable.Range(0, 56).Select(i => $"{(i % 4 < 2 ? r : r * 0.86) * Math.Cos(i * Math.PI / 28)} {(i % 4 < 2 ? r : r * 0.86) * Math.Sin(i * Math.PI / 28)}"));
            // The last circle has no fill of its own and takes the group's, so the hub matches the
            // teeth.
            Add($"<g transform='translate({x} {y})' fill='{_near.Mix(_far, 0.55)}' stroke='{_light}' stroke-width='2' stroke-opacity='.4'><path d='M{teeth}Z'/><circle r='{r * 0.6}' fill='{Shadow(0.2)}'/><circle r='{r * 0.2}'/></g>");
        }
    }

    /// <summary>A stage with its curtain drawn.</summary>
    public void Curtain()
    {
        // Side -1 flips the same folds about the middle of the canvas: a point at 30 lands at 116
        // + 30 = 146 on the left and at 284 - 30 = 254 on the right.
        foreach (var side in new[] { 1, -1 })
        {
            // Each fold covers the outer part of the one before, leaving a strip 30 wide at the
            // top and 12 at the foot.
            for (var i = 0; i < 5; i++)
                Add($"<path d='M{-i * 30} 0H{30 - i * 30}C{36 - i * 30} 160 {10 - i * 20} 300 {-30 - i * 14} 420L{-48 - i * 12} {Height}H{-100}V0Z' transform='translate({(side > 0 ? 116 : Width - 116)} 0) scale({side} 1)' fill='{_near.Mix(_far, i % 2 == 0 ? 0.35 : 0.75)}' stroke='#FFD976' stroke-width='1.4' stroke-opacity='.5'/>");
        }

        // Comes after the side folds to hang in front of them; pieces 64 wide at steps of 60
        // overlap by 4.
        for (var i = 0; i < 7; i++)
            Add($"<path d='M{i * 60 - 10} 0H{i * 60 + 54}C{i * 60 + 50} 70 {i * 60 - 6} 70 {i * 60 - 10} 0Z' fill='{_near.Mix(_far, i % 2 == 0 ? 0.25 : 0.5)}' stroke='#FFD976' stroke-width='2.4'/>");
    }

    /// <summary>Bubbles rising through deep water.</summary>
    public void Deep()
    {
        Rays();
        for (var i = 0; i < 40; i++)
            Add($"<circle cx='{Between(0, Width)}' cy='{Between(0, Height)}' r='{Between(4, 24)}' fill='{_light}' fill-opacity='.12' stroke='{_light}' stroke-opacity='.6' stroke-width='2'/>");
        for (var i = 0; i < 8; i++)
        {
            var x = i * 56 + Between(-10, 10);
            Add($"<path d='M{x} {Height}C{x - 30} {Height - 90} {x + 30} {Height - 130} {x} {Height - Between(160, 300)}C{x + 44} {Height - 130} {x - 10} {Height - 90} {x + 20} {Height}Z' fill='{Shadow(0.15)}' fill-opacity='.7'/>");
        }
    }

    /// <summary>Roofs and lit windows.</summary>
    public void Town()
    {
        Add($"<circle cx='{MiddleX}' cy='{MiddleY - 30}' r='130' fill='{_light}' fill-opacity='.45'/>");
        for (var row = 0; row < 2; row++)
        {
            // The header has no step because the width drawn for each house, plus 4, decides where
            // the next begins.
            for (double x = -20; x < Width;)
            {
                var (w, h) = (Between(46, 74), Between(120, 260) - row * 60);
                // The back row has its eaves at 500 - h, from 240 to 380, and the front row at 560
                // - h, from 360 to 500, so the back roofs stay in view.
                var y = Height - h - 60 + row * 60;
                Add($"<path d='M{x} {Height}V{y}L{x + w / 2} {y - w * 0.8}L{x + w} {y}V{Height}Z' fill='{Shadow(0.15 + row * 0.25)}'/><path d='M{x + w * 0.4} {y + 34}V{y + 20}q{w * 0.1} -12 {w * 0.2} 0V{y + 34}ZM{x + w * 0.4} {y + 74}V{y + 60}q{w * 0.1} -12 {w * 0.2} 0V{y + 74}Z' fill='#FFD976' fill-opacity='.9'/>");
                x += w + 4;
            }
        }
    }

    /// <summary>A turning spiral.</summary>
    public void Spiral()
    {
        // Nine arms at 40 degrees close the circle, and their faint fills add up where they
        // overlap.
        for (var arm = 0; arm < 9; arm++)
            Add($"<path d='M0 0C60 -40 150 -40 190 40C230 130 200 260 90 380C160 260 150 140 100 90C70 50 30 30 0 0Z' transform='translate({MiddleX} {MiddleY}) rotate({arm * 40}) scale(1.1)' fill='{_light}' fill-opacity='.2'/>");
    }

    /// <summary>The moon over the palace of cards.</summary>
    public void Palace()
    {
        Rays();
        Add($"<circle cx='{MiddleX}' cy='{MiddleY - 20}' r='150' fill='#FFF0BC' fill-opacity='.3'/><circle cx='{MiddleX}' cy='{MiddleY - 20}' r='126' fill='#FFE3A0' fill-opacity='.75' stroke='#FFD976' stroke-width='3'/>");
        // The towers run from the outer, low pairs to the inner, high ones, so the inner ones lie
        // in front. Widths are even because w / 2 is an integer division and would drop half a
        // unit.
        foreach (var (x, w, h, suit) in new[] { (20, 34, 250, 3), (380, 34, 250, 2), (66, 40, 320, 4), (334, 40, 320, 1), (120, 46, 390, 2), (280, 46, 390, 3) })
        {
            var (top, light, dark) = (Height - h, Shadow(0.15), Shadow(0.45));
            Add($"<path d='M{x - w / 2} {Height}V{top}H{x + w / 2}V{Height}Z' fill='{light}'/><path d='M{x} {Height}V{top}H{x + w / 2}V{Height}Z' fill='{dark}'/>" +
                $"<path d='M{x - w * 0.66} {top + 3}C{x - w * 0.5} {top - w * 0.7} {x - w * 0.12} {top - w * 0.9} {x} {top - w * 1.7}C{x + w * 0.12} {top - w * 0.9} {x + w * 0.5} {top - w * 0.7} {x + w * 0.66} {top + 3}Z' fill='{light.Mix(Pen.ColourOf((Suit)suit), 0.5)}' stroke='#FFD976' stroke-width='1.6'/>" +
                $"<path d='{Pen.PathOf((Suit)suit)}' transform='translate({x} {top - w * 1.9}) scale({w * 0.005})' fill='#FFD976'/>");
            // Windows start 24 below the top and repeat every 40 down to the bottom edge, so their
            // number follows from the tower's height.
            for (var y = top + 24; y < Height; y += 40)
                Add($"<path d='M{x - 4} {y + 14}V{y}q4 -8 8 0V{y + 14}Z' fill='#FFD976'/>");
        }
    }
}
