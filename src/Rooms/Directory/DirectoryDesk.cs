using System.Collections.Concurrent;

namespace Ferrowind.Rooms;

/// Asks the shared directory beside the message loop. While it is silent, the server goes on with its own rooms.
sealed class DirectoryDesk : IDirectoryDesk
{
    const int Patience = 1000;
    const int Nobody = 0;

    readonly IRoomDirectory? shared;
    readonly OwnDirectory own;
    readonly string address;
    readonly Action<string> log;
    readonly ConcurrentQueue<DirectoryAnswer> answers = new();
    readonly Dictionary<int, (Question Question, string About, long Since)> open = [];
    bool isSilent;
    long now;

    public DirectoryDesk(IRoomDirectory? shared, string address, Action<string> log)
    {
        (this.shared, this.address, this.log) = (shared, address, log);
        own = new(address);
        if (shared != null) _ = Look(shared, Nobody, Question.Find, ""); // a wrong password shows at once
    }

    /// A full server offers its rooms only to those who are there already.
    public bool HasSpace { get; set; } = true;

    public void Ask(int number, Question question, string about)
    {
        open.Add(number, (question, about, now));
        bool isAlone = shared == null || isSilent || question == Question.FindOfferedHere;
        // A silent directory is asked all the same: its answer shows that it is back.
        if (shared != null && question != Question.FindOfferedHere) _ = Look(shared, isSilent ? Nobody : number, question, about);
        if (isAlone) _ = Look(own, number, question, about);
    }

    public void Tell(string room, string kind, bool isOffered) => Let(directory => directory.Tell(room, kind, isOffered && (HasSpace || directory == own)));
    public void Forget(string room, string kind) => Let(directory => directory.Forget(room, kind));

    public void Deliver(Rooms rooms, long time)
    {
        now = time;
        while (answers.TryDequeue(out var answer))
        {
            if (answer.IsShared) Hear(answer.Failure);
            if (!open.TryGetValue(answer.Number, out var asked)) continue;
            bool isPerhapsHere = answer is { IsShared: true, Place: null } && asked.Question == Question.FindOffered;
            if (answer.Failure != null || isPerhapsHere)
            {
                _ = Look(own, answer.Number, asked.Question, asked.About);
                continue;
            }
            open.Remove(answer.Number);
            rooms.Answer(answer.Number, answer.Place);
        }
        foreach (var (number, (_, _, since)) in open)
            if (now - since >= Patience) answers.Enqueue(new(number, true, Failure: $"no answer for {Patience} ms"));
    }

    void Hear(string? failure)
    {
        if (isSilent == (failure != null)) return;
        isSilent = failure != null;
        log(isSilent ? $"The directory of rooms is gone ({failure}). This server goes on alone." : "The directory of rooms is there.");
    }

    async Task Look(IRoomDirectory directory, int number, Question question, string about)
    {
        bool isShared = directory == shared;
        try
        {
            (string, string)? place = question switch
            {
                Question.Claim => await directory.Claim(about).ConfigureAwait(false) ? (about, address) : null,
                Question.Announce => isShared && !await directory.Claim(about).ConfigureAwait(false) ? null : (about, address),
                Question.Find => await directory.Find(about).ConfigureAwait(false) is { } found ? (about, found) : null,
                _ => await directory.FindOffered(about).ConfigureAwait(false),
            };
            answers.Enqueue(new(number, isShared, place));
        }
        catch (Exception e)
        {
            answers.Enqueue(new(number, isShared, Failure: e.Message));
        }
    }

    void Let(Func<IRoomDirectory, Task> tell)
    {
        tell(own);
        if (shared != null) _ = Tell(shared);

        async Task Tell(IRoomDirectory directory)
        {
            try
            {
                await tell(directory).ConfigureAwait(false);
                answers.Enqueue(new(Nobody, true));
            }
            catch (Exception e)
            {
                answers.Enqueue(new(Nobody, true, Failure: e.Message));
            }
        }
    }
}
