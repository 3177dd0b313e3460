Console.WriteLine("Quorvel benchmarks");
