/*
 * Loads the sample bytes of a wav file into memory and turns them into floats on demand. The
 * constructor walks the file's chunks until it meets the data, so the format chunk has to come
 * earlier; without one the channel count stays 0 and the file is refused. Read then moves a byte
 * offset through the data, and Rewind sets it back.
 */
using System.Buffers.Binary;

namespace Quorvel.Engine.Audio;

/// <summary>Reads wav files with whole numbers of 8, 16, 24 or 32 bits, or floating point numbers.</summary>
internal sealed class WavReader : SoundReader
{
    private const int FloatingPoint = 3;

    private readonly byte[] _data;
    private readonly int _format;
    private readonly int _sampleSize;
    private int _place;

    public WavReader(Stream file)
    {
        using var reader = new BinaryReader(file);
        // The first 12 bytes are the RIFF mark, the file size and the WAVE mark; chunks follow.
        reader.BaseStream.Position = 12;
        while (true)
        {
            var kind = reader.ReadUInt32();
            var size = reader.ReadUInt32();
            if (kind == BinaryPrimitives.ReadUInt32LittleEndian("data"u8))
            {
                // Recorders that were cut off leave a size that the file does not have.
                _data = reader.ReadBytes((int)Math.Min(size, file.Length - file.Position));
                break;
            }

            // Chunks are padded to even length: one of 5 bytes is followed by the next after 6.
            var next = reader.BaseStream.Position + size + (size & 1);
            if (kind == BinaryPrimitives.ReadUInt32LittleEndian("fmt "u8))
            {
                _format = reader.ReadUInt16();
                Channels = reader.ReadUInt16();
                SampleRate = reader.ReadInt32();
                // Skips the byte rate (4 bytes) and the block size (2 bytes).
                reader.BaseStream.Position += 6;
                _sampleSize = reader.ReadUInt16() / 8;
            }

            reader.BaseStream.Position = next;
        }

        // Read and Seconds divide by these values, so a zero must not get past here.
        if (Channels is 0 || SampleRate <= 0 || _sampleSize is < 1 or > 4 || (_format == FloatingPoint && _sampleSize != 4))
        {
            throw new InvalidDataException("This wav file has an unknown format.");
        }
    }

    public override int Channels { get; }

    public override int SampleRate { get; }

    public override double Seconds => (double)_data.Length / (_sampleSize * Channels * SampleRate);

    public override int Read(float[] samples)
    {
        var frame = _sampleSize * Channels;
        // Only whole frames are read: 4096 floats take up to 2048 stereo frames, and a torn frame
        // at the end is dropped. At the end the count is 0.
        var count = Math.Min(samples.Length / Channels, (_data.Length - _place) / frame) * Channels;
        for (var i = 0; i < count; i++, _place += _sampleSize)
        {
            samples[i] = Sample(_data.AsSpan(_place, _sampleSize));
        }

        return count;
    }

    public override void Rewind() => _place = 0;

    public override void Dispose()
    {
    }

    /// <summary>
    /// Bytes are unsigned with silence at 128. Three bytes go into the upper part of an int so that
    /// the top bit gives the sign: FF FF FF becomes -256, which is -1/8388608 after division.
    /// </summary>
    private float Sample(ReadOnlySpan<byte> bytes) => (bytes.Length, _format) switch
    {
        (1, _) => (bytes[0] - 128) / 128f,
        (2, _) => BinaryPrimitives.ReadInt16LittleEndian(bytes) / 32768f,
        (3, _) => ((bytes[0] << 8) | (bytes[1] << 16) | (bytes[2] << 24)) / 2147483648f,
        (_, FloatingPoint) => BinaryPrimitives.ReadSingleLittleEndian(bytes),
        _ => BinaryPrimitives.ReadInt32LittleEndian(bytes) / 2147483648f,
    };
}
