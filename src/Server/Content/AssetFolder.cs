namespace Quorvel.Server.Content;

/// <summary>The folder with what clients download. Packing anew while the server runs changes what it offers.</summary>
public sealed class AssetFolder(string folder)
{
    private readonly string _packedList = Path.Combine(folder, PackedContent.AssetList);
    private volatile Offer? _offer;

    public AssetList Current
    {
        get
        {
            // The packer writes its list last.
            var packed = File.GetLastWriteTimeUtc(_packedList);
            var offer = _offer;
            if (offer?.Packed != packed)
            {
                _offer = offer = new(packed, new(folder));
            }

            return offer.List;
        }
    }

    private sealed record Offer(DateTime Packed, AssetList List);
}
