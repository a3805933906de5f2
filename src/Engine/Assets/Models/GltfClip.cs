/*
 * Turns the channels of an animation into arrays with one value per frame, for each node that has
 * channels. Sample does this for positions, rotations and scales alike: it gets a function of time
 * from Smooth or Straight, asks it frame by frame and brings the values into the game's space. A
 * missing channel gives an empty array, one that doesn't change a single value.
 */
using SharpGLTF.Schema2;

namespace Ferrowind.Engine.Assets.Models;

/// Reads a glTF animation at an even rate, so that playing needs no search for keys.
internal static class GltfClip
{
    public static Clip Read(SharpGLTF.Schema2.Animation animation, IEnumerable<Node> nodes, float metre)
    {
        float length = animation.Duration;
        int frames = Clip.FramesFor(length);
        var tracks = new List<ClipTrack>();
        foreach (var node in nodes)
        {
            // Only positions are lengths and take the factor. Scales stay as they are, since
            // mirroring x twice cancels out.
            var positions = Sample(animation.FindTranslationChannel(node)?.GetTranslationSampler(), Vector3.Lerp, place => Mirror.Of(place) * metre);
            var rotations = Sample(animation.FindRotationChannel(node)?.GetRotationSampler(), Quaternion.Slerp, Mirror.Of);
            var scales = Sample(animation.FindScaleChannel(node)?.GetScaleSampler(), Vector3.Lerp, scale => scale);
            // Tracks refer to nodes by name, not by index.
            if (positions.Length + rotations.Length + scales.Length > 0) tracks.Add(new(node.Name ?? "", positions, rotations, scales));
        }
        return new(animation.Name ?? "", length, frames, [.. tracks]);

        T[] Sample<T>(IAnimationSampler<T>? sampler, Func<T, T, float, T> mix, Func<T, T> turn) where T : struct
        {
            if (sampler == null) return [];
            var at = sampler.InterpolationMode == AnimationInterpolationMode.CUBICSPLINE ? Smooth(sampler) : Straight(sampler, mix);
            var values = new T[frames];
            // The first frame lies at 0 and the last exactly at the end: 2 seconds in 5 frames
            // give 0, 0.5, 1, 1.5 and 2. This needs at least two frames.
            for (int i = 0; i < frames; i++) values[i] = turn(at(length * i / (frames - 1)));
            return Array.TrueForAll(values, value => value.Equals(values[0])) ? [values[0]] : values;
        }
    }

    /// <summary>
    /// Cubic curves bring their own tangents, so no mix is needed.
    /// </summary>
    static Func<float, T> Smooth<T>(IAnimationSampler<T> sampler) => sampler.CreateCurveSampler(isolateMemory: true).GetPoint;

    /// Must be asked for growing times.
    static Func<float, T> Straight<T>(IAnimationSampler<T> sampler, Func<T, T, float, T> mix) where T : struct
    {
        var keys = sampler.GetLinearKeys().ToArray();
        bool jumps = sampler.InterpolationMode == AnimationInterpolationMode.STEP;
        // The returned function remembers its key between calls and only moves forwards, so each
        // use needs a function of its own.
        int at = 0;
        return time =>
        {
            while (at + 1 < keys.Length && keys[at + 1].Key <= time) at++;
            var (start, value) = keys[at];
            // Before the first key and after the last one the nearest value holds.
            if (jumps || at + 1 == keys.Length || time <= start) return value;
            var (end, next) = keys[at + 1];
            // Here start < time < end, so the divisor is above zero even if keys share a time.
            // Between keys at 1 and 3, time 1.5 mixes with 0.25.
            return value.Equals(next) ? value : mix(value, next, (time - start) / (end - start));
        };
    }
}
