using Quorvel.Engine.Audio;

namespace Quorvel.Tools.Sounds;

/// <summary>Measures stereo samples as broadcasters do (ITU-R BS.1770), by what ears make of them.</summary>
internal static class Loudness
{
    private const int Moment = SoundMixer.SampleRate * 4 / 10;

    /// <summary>The loudest 0.4 seconds, in LUFS.</summary>
    public static double OfLoudestMoment(ReadOnlySpan<float> samples) => Moments(samples).Max();

    private static double ToLufs(double power) => -0.691 + (10 * Math.Log10(Math.Max(power, 1e-12)));

    /// <summary>One every tenth of a second; short sounds get room around them.</summary>
    private static List<double> Moments(ReadOnlySpan<float> samples)
    {
        var sums = new double[(samples.Length / 2) + (2 * Moment) + 1];
        for (var side = 0; side < 2; side++)
        {
            // A head lets high tones through louder; then the lowest ones count less.
            var head = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var low = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < samples.Length / 2; i++)
            {
                var heard = low.Next(head.Next(samples[(2 * i) + side]));
                sums[Moment + i + 1] += heard * heard;
            }
        }

        for (var i = 1; i < sums.Length; i++)
        {
            sums[i] += sums[i - 1];
        }

        var moments = new List<double>();
        for (var end = Moment; end < sums.Length; end += Moment / 4)
        {
            moments.Add(ToLufs((sums[end] - sums[end - Moment]) / Moment));
        }

        return moments;
    }

    /// <summary>A filter of second order; the factors are those of the norm, for 48000 samples a second.</summary>
    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double _first;
        private double _second;

        public double Next(double sample)
        {
            var next = (b0 * sample) + _first;
            _first = (b1 * sample) - (a1 * next) + _second;
            _second = (b2 * sample) - (a2 * next);
            return next;
        }
    }
}
