using Quorvel.Tools.Art.Drawing;

namespace Quorvel.Tools.Art;

/// <summary>How one card looks. The parts are names of drawing elements, see content/art/cards/README.md.</summary>
public sealed record CardDefinition
{
    /// <summary>Who or what it is, in a few words.</summary>
    public string Subject { get; init; } = "";

    /// <summary>Main, second and third colour, then face, dark, bone and horn where they differ from the usual ones.</summary>
    public required string Colours { get; init; }

    /// <summary>The colour of a person's hair and beard.</summary>
    public string Hair { get; init; } = "8A5238";

    /// <summary>Kind and two colours.</summary>
    public required string Backdrop { get; init; }

    /// <summary>For pictures whose suit is fixed; the others take that of their card.</summary>
    public Suit? Suit { get; init; }

    /// <summary>Wires of silver in place of gold.</summary>
    public bool Silver { get; init; }

    /// <summary>Wings, tails, rays.</summary>
    public string Back { get; init; } = "";

    /// <summary>Things seen behind the bust.</summary>
    public string Behind { get; init; } = "";

    public string Bust { get; init; } = "";

    public string Head { get; init; } = "";

    /// <summary>Whole creatures and things that need neither bust nor head.</summary>
    public string Whole { get; init; } = "";

    /// <summary>What a spell shows.</summary>
    public string Thing { get; init; } = "";

    /// <summary>What is worn on the head.</summary>
    public string Crown { get; init; } = "";

    /// <summary>Things in the hands, in front of the bust.</summary>
    public string Held { get; init; } = "";

    /// <summary>What the face shows where the game asks for no other mood.</summary>
    public Mood Mood { get; init; }

    /// <summary>Size of the figure, for wings and horns that would leave the card.</summary>
    public double Scale { get; init; } = 1;

    /// <summary>Size of the head with what it wears; the body makes room for the chin.</summary>
    public double HeadScale { get; init; } = 1;

    /// <summary>Degrees by which the head leans to the right.</summary>
    public double Tilt { get; init; }

    /// <summary>Moves the figure up or down, for tall and for flat heads.</summary>
    public double Lower { get; init; }

    /// <summary>How far the face lies below its usual place, for creatures with something large above it: icons then show more of them.</summary>
    public double FaceBelow { get; init; }

    /// <summary>For rare cards, whose figures leave the frame.</summary>
    public Overlap? Over { get; init; }

    /// <summary>The word JOKER down the left edge.</summary>
    public bool Index { get; init; }
}

/// <summary>What of a figure lies over the frame of its card, and how the figure stands there.</summary>
public sealed record Overlap
{
    /// <summary>Fields of the definition: "back", "behind", "bust", "head" (with its crown), "held".</summary>
    public required string Parts { get; init; }

    public double Scale { get; init; } = 1;

    public double Lower { get; init; }
}
